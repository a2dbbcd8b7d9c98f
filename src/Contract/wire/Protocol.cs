using System.Text.Json.Serialization;

namespace Brinecast.Contract;

public interface ProtocolServiceBase
{
    string Url { get; }
}

public class RequestContextBase;

/// <summary>What every reply carries. Code 1000 is success; 0 stands for a request without a usable reply.</summary>
public class ResponseContextBase
{
    public int code;
    public string? message;
    public List<Mission>? perform_missions;

    /// <summary>True when the player has been told of the failure already, and doesn't want to try again.</summary>
    [JsonIgnore] public bool IsTold { get; init; }

    /// <summary>Whether a successful reply has everything without which the game can't go on.</summary>
    public virtual bool IsComplete() => true;
}

/// <summary>
/// One operation of the server: its path, what is asked and what is answered. The object keeps its context, and with it the last values, when it goes
/// back to the pool.
/// </summary>
public abstract class ProtocolService<TRequest, TResponse>(string url) : ProtocolServiceBase
    where TRequest : RequestContextBase, new()
    where TResponse : ResponseContextBase, new()
{
    public readonly TRequest Context = new();
    public string Url => url;
}
