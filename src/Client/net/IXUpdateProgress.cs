namespace Brinecast.Client;

/// <summary>Shows how far the update of the content is.</summary>
public interface IXUpdateProgress
{
    void SetUpdateBarMaxCount(int count, long totalUpdateDataSize);      // the files to fetch, and their bytes
    void AddUpdateCount();                               // one more file is there
}
