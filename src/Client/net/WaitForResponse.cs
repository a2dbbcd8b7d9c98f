using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>
/// The answer to a request, which is still to come. A routine can wait for it; code that needs the reply adds callbacks right after Request.
/// </summary>
public abstract class WaitForResponse : Waiting
{
    readonly List<Action> _onSuccessContinueWithCallback = [], _onErrorContinueWithCallback = [];
    bool _isFinished;

    /// <summary>The result code that the callbacks got. 0 until then, when no reply came, and when a failure had no callback.</summary>
    public int code { get; private set; }
    public bool IsSuccess => code == ResultCode.Success;
    public bool IsError => !IsSuccess;
    public override bool KeepWaiting => !_isFinished;

    public virtual WaitForResponse OnSuccessContinueWith(Action callback)
    {
        _onSuccessContinueWithCallback.Add(callback);
        return this;
    }

    /// <summary>When the server refuses the request, this callback comes only if there is an OnError, too.</summary>
    public virtual WaitForResponse OnErrorContinueWith(Action callback)
    {
        _onErrorContinueWithCallback.Add(callback);
        return this;
    }

    internal void Finish() => _isFinished = true;

    protected void Dispatch<T>(T response, List<Action<T>> callbacks) where T : ResponseContextBase
    {
        code = response.code;
        foreach (var callback in callbacks) callback(response);
        foreach (var callback in IsSuccess ? _onSuccessContinueWithCallback : _onErrorContinueWithCallback) callback();
    }
}

public sealed class WaitForResponse<TResponse> : WaitForResponse where TResponse : ResponseContextBase, new()
{
    readonly List<Action<TResponse>> _onComplete = [], _onError = [];
    TResponse? _responseContext;

    public bool HasErrorCallback => _onError.Count > 0;

    /// <summary>Null unless the request succeeded.</summary>
    public TResponse? GetResponseContext() => _responseContext;

    public WaitForResponse<TResponse> OnSuccess(Action<TResponse> callback)
    {
        _onComplete.Add(callback);
        return this;
    }

    /// <summary>
    /// Without such a callback, a message box tells the player why the server has refused the request. When no reply came at all, there is no message
    /// box: only this callback can tell the player.
    /// </summary>
    public WaitForResponse<TResponse> OnError(Action<TResponse> callback)
    {
        _onError.Add(callback);
        return this;
    }

    public override WaitForResponse<TResponse> OnSuccessContinueWith(Action callback) =>
        (WaitForResponse<TResponse>)base.OnSuccessContinueWith(callback);

    public override WaitForResponse<TResponse> OnErrorContinueWith(Action callback) =>
        (WaitForResponse<TResponse>)base.OnErrorContinueWith(callback);

    internal void Success(TResponse response)
    {
        _responseContext = response;
        Dispatch(response, _onComplete);
    }

    internal void Error(TResponse response) => Dispatch(response, _onError);
}
