using System.Reflection;
using System.Security.Cryptography;
using System.Text;
using Brinecast.Contract;
using Microsoft.Data.Sqlite;

namespace Brinecast.Server;

sealed record Reply(Dictionary<string, string> Headers, string Body);

/// <summary>Ends a request without success. Nothing that it changed is kept.</summary>
sealed class Refusal(int code, string reason) : Exception(reason)
{
    public int Code => code;
}

/// <summary>
/// Finds the method that answers a path, and makes one transaction of each request. Every public static method that takes a Visit (a player who is
/// logged in) or a Door (anyone), and then a RequestContext, answers a path: that of the class in which the RequestContext is declared.
/// </summary>
sealed class Game(Store store, GameServerOptions options, string contentVersion)
{
    static readonly Dictionary<string, Endpoint> Endpoints = typeof(Game).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public))
        .Where(method => method.GetParameters() is [_, { ParameterType: var request }] && request.IsSubclassOf(typeof(RequestContextBase)))
        .Select(method => new Endpoint(method)).ToDictionary(endpoint => endpoint.Path);

    const long Nobody = 0;                               // stands for an account's id where there is no account

    readonly Random _random = options.Seed is { } seed ? new(seed) : new();

    /// <summary>Answers one request, which came in at this port. Null when the body can't be read as a request.</summary>
    public Reply? Answer(int port, string path, Func<string, string?> header, string body)
    {
        if (path.StartsWith("/cheat") && !options.Developer)
            return Refuse(ResultCode.NotAllowed, "This server was started without its developer switch.");
        if (!Endpoints.TryGetValue(path, out var endpoint)) return Refuse(ResultCode.NotYetOffered, "This server does not offer that yet.");
        if (endpoint.Read(body) is not { } request) return null;
        lock (store)
        {
            Reply reply;
            using var transaction = store.Begin();
            try
            {
                reply = endpoint.IsOpenToAll ? AnswerAtTheDoor(port, endpoint, request, header) : AnswerPlayer(endpoint, request, header);
                transaction.Commit();
            }
            catch (Refusal refusal)
            {
                return Refuse(refusal.Code, refusal.Message);
            }
            catch (SqliteException failure) when (StoreFile.IsUnwritable(failure))
            {
                ServerLog.Write($"{path} changed nothing: {failure.Message}");
                return Refuse(ResultCode.NotKept, failure.Message);
            }
            store.LookAfterFile();                       // after the commit, so that a failure here doesn't undo the request
            return reply;
        }
    }

    Reply AnswerAtTheDoor(int port, Endpoint endpoint, RequestContextBase request, Func<string, string?> header)
    {
        var door = new Door(store, options, contentVersion, port, Now, _random, header(WireHeader.InstallSecret));
        var reply = endpoint.Answer(door, request);
        return new(door.Token is { } token ? new() { [WireHeader.FFT] = token } : [], Write(reply));
    }

    Reply AnswerPlayer(Endpoint endpoint, RequestContextBase request, Func<string, string?> header)
    {
        string login = header(WireHeader.FFT) ?? "";
        string token = Secrets.Hash(login);
        long id = store.FindAccountByToken(token) ?? Nobody;
        string? requestId = header(WireHeader.RequestId) is { } given ? $"{given} {endpoint.Path} {token}" : null;
        if (requestId != null && store.FindReply(id, requestId) is { } reply) return reply;
        if (id == Nobody) throw new Refusal(ResultCode.LoginExpired, "The login has expired.");
        // With the tables of its login the game would show old prices, and not know new fish.
        if (!login.StartsWith(contentVersion, StringComparison.Ordinal) && !endpoint.EndsPlay)
            throw new Refusal(ResultCode.RestartNeeded, "The content has changed since the login.");

        string before = store.ReadAccount(id);
        var visit = new Visit(id, Store.Parse<Account>(before), store, options.Tables, Now, _random)
        {
            LongestTrip = options.LongestTrip, Build = options.Build,
        };
        var answer = endpoint.Answer(visit, request);
        string after = visit.Leave();
        answer.perform_missions ??= visit.Performed;
        reply = new Reply(visit.Badges(), Write(answer));
        if (visit.HasLeft) id = Nobody;                  // a client that missed the reply asks again without an account
        else if (after == before) return reply;          // nothing has changed, so a client that missed the reply can simply ask again
        else store.WriteAccount(id, after, visit.Player.nickname);
        if (requestId != null) store.KeepReply(id, requestId, reply, Now);
        return reply;
    }

    DateTime Now => options.Clock.GetUtcNow().DateTime;

    static string Write(ResponseContextBase reply)
    {
        if (reply.code == 0) reply.code = ResultCode.Success;
        reply.perform_missions ??= [];
        return Wire.Write(reply);
    }

    static Reply Refuse(int code, string reason) =>
        new([], Wire.Write(new ResponseContextBase { code = code, message = reason, perform_missions = [] }));

    // A method that answers one path.
    sealed class Endpoint(MethodInfo method)
    {
        readonly Type _request = method.GetParameters()[1].ParameterType;
        readonly ProtocolServiceBase _service =
            (ProtocolServiceBase)Activator.CreateInstance(method.GetParameters()[1].ParameterType.DeclaringType!)!;

        public string Path => _service.Url;
        public bool IsOpenToAll { get; } = method.GetParameters()[0].ParameterType == typeof(Door);
        /// <summary>Whether it tells how a lesson ended, or what became of a fish that bit before. None of that costs anything.</summary>
        public bool EndsPlay => _service is UserTutorialStepUpService or FishingSuccService or FishingFailService or RetryFishingEndService
            or CaughtFishSellService or CaughtFishPutService or PresentPartnerFishService;

        public RequestContextBase? Read(string body) => Wire.Read(body, _request) as RequestContextBase;

        public ResponseContextBase Answer(object visitor, RequestContextBase request) =>
            (ResponseContextBase)method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [visitor, request], null)!;
    }
}

static class Secrets
{
    public static string New() => Convert.ToHexString(RandomNumberGenerator.GetBytes(32));

    /// <summary>A plain hash is enough: secrets and tokens are long and random, so nobody can find them by trying.</summary>
    public static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
