namespace Brinecast.Client;

/// <summary>Shows how far the update is.</summary>
public interface IXUpdateProgress
{
    void SetUpdateBarMaxCount(int count, long totalUpdateDataSize);      // bytes
    void AddUpdateCount();                               // one more file is there
}
