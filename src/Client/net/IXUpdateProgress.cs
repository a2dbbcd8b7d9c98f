namespace Brinecast.Client;

// Shows how far the update is.
public interface IXUpdateProgress
{
    void SetUpdateBarMaxCount(int count, long totalUpdateDataSize);      // bytes
    void AddUpdateCount();                               // one more file is there
}
