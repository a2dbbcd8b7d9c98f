namespace Brinecast.Client;

/// <summary>Shows how far the update of the content is.</summary>
public interface IXUpdateProgress
{
    void SetUpdateBarMaxCount(int count, long totalUpdateDataSize);  // how many files there are to fetch, and their bytes together
    void AddUpdateCount();                               // one more file is there
}
