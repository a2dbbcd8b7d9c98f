using System.Collections;
using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text;
using Brinecast.Contract;
using Brinecast.Engine;

namespace Brinecast.Client;

/// <summary>Carries requests to the game server and their replies back. src/README.md has an example.</summary>
public sealed class NetworkService : CV_Singleton_SceneUnit<NetworkService>
{
    public enum eServerType { Develop, QA, Live }
    public delegate void PreSuccess(ResponseContextBase response);

    const int LongestReply = 16 << 20;                   // bytes

    // Redirects aren't followed, as they would carry the secret and the token to any address that a reply names.
    readonly HttpClient _http = new(new SocketsHttpHandler { AllowAutoRedirect = false, Proxy = new ProxyForOthers() })
    {
        Timeout = TimeSpan.FromSeconds(15),
        MaxResponseContentBufferSize = LongestReply
    };
    string? _token;

    public eServerType _eServerType;
    public readonly string[] _serverUrl = ["", "", ""];  // by eServerType; CV_App.serverUrl goes before it once it is known

    /// <summary>Raised for each success, before the callbacks of the request.</summary>
    public event PreSuccess? OnPreSuccess;

    public Func<bool> IsNetworkAvailable { private get; set; } = NetworkInterface.GetIsNetworkAvailable;

    public string BaseUrl => CV_App.Instance.serverUrl is { Length: > 0 } told ? told : _serverUrl[(int)_eServerType];

    /// <summary>A server on this machine needs no network.</summary>
    public bool IsReachable => (Uri.TryCreate(BaseUrl, UriKind.Absolute, out var address) && address.IsLoopback) || IsNetworkAvailable();

    /// <summary>
    /// The secret that proves the player to this server. Each server gets another one, made from its address: otherwise whoever runs a server could
    /// play as its players on all others. Only the server inside the game gets the secret itself, because its address changes with each start.
    /// </summary>
    public string SecretForServer(string secret) => secret == "" || World.Current.Find<OwnServer>() != null ? secret
        : Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(BaseUrl)));

    /// <summary>
    /// The id by which this server knows the installation. Each server gets another one: otherwise whoever runs a server could make accounts with its
    /// players' ids on other servers before they come there. A server whose address changes doesn't know its players any more.
    /// </summary>
    public string IdForServer => CV_SystemInformation.UserIdOf(SecretForServer(CV_SystemInformation.GetUUID()));

    public void DeleteToken() => _token = null;

    protected override void OnCreate()
    {
        base.OnCreate();
        ProtocolServicePool.Clear();                                 // objects of an earlier game in the same process must not be used again
    }

    protected override void OnDestroy() => _http.Dispose();

    public static WaitForResponse<TResponse> Request<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, bool showIndicator)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        var task = new WaitForResponse<TResponse>();
        Instance.StartRoutine(Instance.CoRequest(service, showIndicator, task));
        return task;
    }

    // Sends one request until it has an answer. On every way out, also when a callback throws, it ends the task and returns the service to its pool.
    IEnumerator CoRequest<TRequest, TResponse>(ProtocolService<TRequest, TResponse> service, bool showIndicator, WaitForResponse<TResponse> task)
        where TRequest : RequestContextBase, new() where TResponse : ResponseContextBase, new()
    {
        try
        {
            var message = new Message(BaseUrl + service.Url, GetRequestMsg(service.Context), Headers(service));
            if (message.Body == "")
            {
                GameLog.Warning("The request can't be enciphered with this key");
                yield return null;                                   // the caller adds its callbacks only after Request has returned
                task.Error(new());
                yield break;
            }
            bool isResent = false;
            while (true)
            {
                while (!CV_Util.CheckConnectNetwork())
                {
                    var notice = CV_Util.SetNetworkErrorResult();
                    yield return notice;
                    if (notice.ReturnValue != 0) break;              // after the back key the request is tried all the same
                }
                SetIndicator(showIndicator);
                var exchange = new WaitForTask<Exchange>();
                using (CV_UiManager.BlockInput())
                {
                    Post(message, exchange);
                    yield return exchange;
                }
                SetIndicator(false);

                if (exchange.ReturnValue is not { } answer)
                {
                    if (isResent)
                    {
                        task.Error(new());
                        yield break;
                    }
                    isResent = true;
                    continue;
                }
                var response = Wire.Read<TResponse>(GetResponseMsg(answer.Body));

                // After these codes the game can't go on, so the caller gets no answer. Before the game is loaded, the title handles them itself.
                if (response != null
                    && CV_PoolManager.Instance.bLoaded
                    && response.code is ResultCode.LoginExpired or ResultCode.RestartNeeded or ResultCode.ServiceClosed or ResultCode.UpdateNeeded)
                {
                    SetServerResult(response!.code);
                    yield break;
                }
                if (response == null || !answer.IsValid || (response.code == ResultCode.Success && !response.IsComplete()))
                {
                    var notice = SetServerResult(ResultCode.TransportFailure)!;
                    yield return notice;
                    if (notice.ReturnValue == 0) continue;
                    task.Error(new() { IsTold = true });
                    yield break;
                }
                if (answer.Headers.TryGetValue(WireHeader.FFT, out string? token)) _token = token;
                if (response.code == ResultCode.Success)
                {
                    ProcessGame(answer.Headers);

                    // With | instead of || the second one is called even if the first fails.
                    if (!Try(() => OnPreSuccess?.Invoke(response)) | !Try(() => task.Success(response)))
                        DefaultErrorHandler(ResultCode.ServerFailure);
                }
                else if (task.HasErrorCallback) task.Error(response);
                else DefaultErrorHandler(response);
                yield break;
            }
        }
        finally
        {
            task.Finish();
            ProtocolServicePool.Despawn(service);
        }
    }

    // Calls code that reads a reply, and returns whether it worked. When it throws, others still have to get the reply, and the player has to be
    // told.
    static bool Try(Action read)
    {
        try { read(); }
        catch (Exception e)
        {
            GameLog.Exception(e, "A reply was not understood");
            return false;
        }
        return true;
    }

    // ---- the exchange ----

    sealed record Message(string Url, string Body, List<(string Name, string Value)> Headers);

    sealed record Exchange(HttpStatusCode Status, Dictionary<string, string> Headers, string Body)
    {
        public bool IsValid => (int)Status is >= 200 and < 300 or 304;
    }

    // Called once for a request, even if it is sent again: by the id the server sees that it is the same one.
    List<(string, string)> Headers(ProtocolServiceBase service)
    {
        var headers = new List<(string, string)> { (WireHeader.RequestId, Guid.NewGuid().ToString("N")) };
        if (_token != null && service is not (GameRunService or CheatGameRunService)) headers.Add((WireHeader.FFT, _token));
        if (service is GameRunService or NewAccountService)
            headers.Add((WireHeader.InstallSecret, SecretForServer(CV_SystemInformation.GetInstallSecret())));
        return headers;
    }

    // Sends the message in the background, and finishes the exchange with the reply, or with null when there was none.
    void Post(Message message, WaitForTask<Exchange> exchange)
    {
        var world = Object.World;
        var hold = world.HoldTime();
        Task.Run(async () =>
        {
            Exchange? answer = null;
            try
            {
                using var request = new HttpRequestMessage(HttpMethod.Post, message.Url)
                {
                    Content = new ByteArrayContent(Encoding.UTF8.GetBytes(message.Body))
                };
                request.Content.Headers.ContentType = new("application/json");
                foreach (var (name, value) in message.Headers) request.Headers.TryAddWithoutValidation(name, value);
                using var reply = await _http.SendAsync(request);
                answer = new(
                    reply.StatusCode,
                    reply.Headers.ToDictionary(header => header.Key, header => header.Value.First(), StringComparer.OrdinalIgnoreCase),
                    Encoding.UTF8.GetString(await reply.Content.ReadAsByteArrayAsync()));
            }
            catch (Exception e)
            {
                GameLog.Warning($"No reply from {message.Url}: {e.Message}");
            }
            world.Post(() =>
            {
                hold.Dispose();
                exchange.Finish(answer!);
            });
        });
    }

    static string GetRequestMsg(RequestContextBase request)
    {
        var build = CV_App.Instance.Build;
        return build.IsEncrypt ? AES.Encode(Wire.Write(request), build.CryptoIV, build.CryptoKey) : Wire.Write(request);
    }

    static string GetResponseMsg(string text)
    {
        var build = CV_App.Instance.Build;
        return build.IsEncrypt ? AES.Decode(text, build.CryptoIV, build.CryptoKey) : text;
    }

    // Takes over the numbers behind the marks of the harbour's buttons, which each reply brings in its headers.
    static void ProcessGame(Dictionary<string, string> headers)
    {
        var player = GameIoc.PlayerViewModel;
        Read(WireHeader.NTF_GB, player.SetMailCount);
        Read(WireHeader.NTF_MS, player.SetMissionRewardCount);
        Read(WireHeader.NTF_CL, player.SetFishCollectionRewardCount);
        Read(WireHeader.NTF_PF, player.SetPartnerFishingResultCount);
        Read(WireHeader.NextFreeGift, player.SetNextFreeGift);

        void Read(string name, Action<int> set)
        {
            if (int.TryParse(headers.GetValueOrDefault(name), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int count)) set(count);
        }
    }

    // ---- what the player sees ----

    static void SetIndicator(bool visible) => CV_UiManager.Instance.SetLoading(visible);

    // Shows the notice for a result code and returns its answer. Null for UpdateNeeded, after which there is nothing to wait for.
    static WaitForTask<int>? SetServerResult(int code)
    {
        SetIndicator(false);
        var app = CV_App.Instance;
        switch (code)
        {
            case ResultCode.UpdateNeeded:
                app.PopupAppUpdateNoti();
                return null;
            case ResultCode.LoginExpired or ResultCode.RestartNeeded:
                return app.AskForRestart(code);
            case ResultCode.ServiceClosed:
                return Open(app.GameQuit);
            default:
                return Open();
        }

        WaitForTask<int> Open(Action? didOk = null) =>
            CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code), didOk: didOk).WaitForRun;
    }

    /// <summary>Shows the text for a failed reply, unless the player was told already.</summary>
    public static void DefaultErrorHandler(ResponseContextBase response, Action? didOk = null)
    {
        if (!response.IsTold) DefaultErrorHandler(response.code, didOk);
    }

    public static void DefaultErrorHandler(int code, Action? didOk = null) =>
        CV_PopupManager.Open(ePopupType.ButtonType1, CV_Localization.GetProtocolResult(code), didOk: didOk);
}

public static class ProtocolRequestExtension
{
    public static WaitForResponse<TResponse> Request<TRequest, TResponse>(
        this ProtocolService<TRequest, TResponse> service, bool showIndicator = true)
        where TRequest : RequestContextBase, new()
        where TResponse : ResponseContextBase, new() =>
        NetworkService.Request(service, showIndicator);
}
