/*
 * Uses reflection and sample texts to check what the game and its server send and store. OnTheWire
 * gathers the types, Name gives each its key, and Describe turns each into one line of text, which
 * is compared with the lines of net/wire.txt in both directions. The other tests give Wire and AES
 * fixed texts and compare the results, with odd and broken input among them.
 */
using System.Reflection;
using Brinecast.Contract;
using Brinecast.Server;

namespace Brinecast.Tests;

public class WireTests
{
    [Fact]
    public void Endpoints_and_records_have_the_agreed_paths_and_keys()
    {
        // Each line that doesn't start with "#" needs a ":" or a space after the type's name. An
        // empty line has neither, so cutting out the name would throw.
        var agreed = File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, "net/wire.txt")).Where(line => !line.StartsWith('#')).ToList();
        // A lookup gives an empty group for a name it lacks, so a type that is gone is reported as
        // "nothing" instead of ending the test with an exception.
        var types = OnTheWire().ToLookup(Name);
        var built = agreed.Select(line => types[line[..line.IndexOfAny([':', ' '])]].FirstOrDefault() is { } type ? Describe(type) : "nothing");
        Faults.None(agreed.Zip(built).Where(pair => pair.First != pair.Second).Select(pair => $"agreed: {pair.First}\n is now: {pair.Second}"));
        // The other direction: a type that was added, or a second one with the same name and other
        // fields, has no line of its own in the agreed list.
        Faults.None(types.SelectMany(same => same).Select(Describe).Except(agreed).Select(type => $"wire.txt lacks {type}"));
    }

    // A field that is 0 or false isn't stored. If its class began with another value, it would come back as that.
    [Fact]
    public void Stored_numbers_and_switches_begin_with_0_and_off() => Faults.None(OnTheWire().SelectMany(type => FieldsOf(type)
        .Where(field => field.FieldType.IsValueType
            && !Equals(field.GetValue(Activator.CreateInstance(type, true)), Activator.CreateInstance(field.FieldType)))
        .Select(field => $"{Name(type)}.{field.Name}")));

    // All types that are sent or stored: the requests, their answers, the server's own records, and the records inside these.
    static HashSet<Type> OnTheWire()
    {
        // Starts with the services, their contexts and two server records, then adds the types of
        // their fields and their base classes, round by round, until a round finds nothing new.
        var (contract, server) = (typeof(ProtocolServiceBase).Assembly, typeof(GameServer).Assembly);
        Type[] bases = [typeof(ProtocolServiceBase), typeof(RequestContextBase), typeof(ResponseContextBase)];
        // The two server records are found by their names as text, so the compiler won't notice
        // when one is renamed or moved.
        var all = contract.GetTypes().Where(type => !type.IsAbstract && bases.Any(type.IsAssignableTo))
            .Append(server.GetType("Brinecast.Server.Account")!).Append(server.GetType("Brinecast.Server.World")!).ToHashSet();
        // Except(all) must run before UnionWith adds the round's finds. It keeps types that refer
        // to each other from being visited for ever.
        for (var last = all; last.Count > 0; all.UnionWith(last))
            last = [.. last
                .SelectMany(FieldsOf)
                .Select(field => ItemOf(field.FieldType) ?? field.FieldType)
                .Concat(last.Select(type => type.BaseType!))
                .Where(type => type is { IsAbstract: false, IsEnum: false } && (type.Assembly == contract || type.Assembly == server))
                .Except(all)];
        return all;
    }

    /// <summary>
    /// Many services have a nested class of the same name, so the outer class is put before it, as
    /// in "LobbyService.RequestContext".
    /// </summary>
    static string Name(Type type) => type.Name is "RequestContext" or "ResponseContext" ? $"{type.DeclaringType!.Name}.{type.Name}" : type.Name;

    /// <summary>
    /// A service gives "Name Url", for which it is created without arguments. Other types give
    /// "Name: field kind, field kind", in which the order of the fields counts. TrimEnd makes a
    /// type without fields end in ":".
    /// </summary>
    static string Describe(Type type) =>
        type.IsAssignableTo(typeof(ProtocolServiceBase)) ? $"{type.Name} {((ProtocolServiceBase)Activator.CreateInstance(type)!).Url}"
        : $"{Name(type)}: {string.Join(", ", FieldsOf(type).Select(field => $"{field.Name} {Kind(field.FieldType)}"))}".TrimEnd();

    /// <summary>
    /// Inherited fields are left out here, which is why OnTheWire adds the base classes as types of
    /// their own.
    /// </summary>
    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly);

    /// <summary>
    /// A list of int becomes "[int]", and so does a dictionary from string to int, because ItemOf
    /// takes the last type argument. The type of the dictionary's keys therefore goes unchecked.
    /// </summary>
    static string Kind(Type type) =>
        type == typeof(int) ? "int" : type == typeof(bool) ? "bool" : type == typeof(string) ? "string"
        : ItemOf(type) is { } item ? $"[{Kind(item)}]" : type.Name;

    static Type? ItemOf(Type type) => type.IsArray ? type.GetElementType() : type.IsGenericType ? type.GetGenericArguments()[^1] : null;

    /// <summary>
    /// Zeros and nulls are written too, and only a request without fields gives "{}".
    /// </summary>
    [Fact]
    public void Requests_are_written_in_declared_order_with_every_key()
    {
        Assert.Equal("{}", Wire.Write(new LobbyService.RequestContext()));
        Assert.Equal(
            """{"user_item_idx":7,"cost_Type":0,"coupon_Index":0,"cost_Item_Idx":0}""",
            Wire.Write(new ReinforceService.RequestContext { user_item_idx = 7 }));
        Assert.Equal("""{"nickname":null}""", Wire.Write(new NicknameChangeService.RequestContext()));
    }

    /// <summary>
    /// A value of the wrong kind costs only its own field. What can be converted is: "1000" gives
    /// 1000, 3.7 gives 3, true gives 1 and the number 5 gives "5". Objects, lists and numbers too
    /// big for an int leave 0 or null, and unknown keys are skipped.
    /// </summary>
    [Theory]
    [InlineData("""{"code":1000,"status":3,"unknown":[1,{}],"gs_host":"h"}""", 1000, 3, "h")]
    [InlineData("""{"code":"1000","status":3.7,"gs_host":5}""", 1000, 3, "5")]
    [InlineData("""{"code":null,"status":{"a":[1]},"gs_host":[]}""", 0, 0, null)]
    [InlineData("""{"code":99999999999999999999,"status":true,"gs_host":null}""", 0, 1, null)]
    [InlineData("{}", 0, 0, null)]
    public void Odd_values_read_as_nothing(string text, int code, int status, string? host)
    {
        var reply = Wire.Read<ServiceStatusService.ResponseContext>(text)!;
        Assert.Equal((code, status, host), (reply.code, reply.status, reply.gs_host));
        Assert.Null(reply.perform_missions);
    }

    /// <summary>
    /// Here the text as a whole is refused, even if some field before the break could be read. Half
    /// of a surrogate pair counts as broken, and so does a list in place of an object.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("<html>502</html>")]
    [InlineData("""{"code":1000,"gs_ho""")]
    [InlineData("""{"gs_host":"\ud800"}""")]
    [InlineData("[1]")]
    public void What_is_no_reply_reads_as_null(string text) => Assert.Null(Wire.Read<ServiceStatusService.ResponseContext>(text));

    [Fact]
    public void Cipher_matches_a_known_text_and_fails_to_empty()
    {
        // The expected text was encrypted with another program.
        var (key, iv) = (
            Convert.ToBase64String(Convert.FromHexString("2b7e151628aed2a6abf7158809cf4f3c")),
            Convert.ToBase64String(Convert.FromHexString("000102030405060708090a0b0c0d0e0f")));
        Assert.Equal("4thbTbhiI27qotCbMcV45Q==", AES.Encode("Old Thursday", iv, key));
        Assert.Equal("물고기 🐟", AES.Decode(AES.Encode("물고기 🐟", iv, key), iv, key));
        // In order: an empty text, a key of only three bytes, a text that isn't base64, and one
        // whose three bytes don't fill an AES block. Each gives "" and no exception.
        Assert.Equal(
            ["", "", "", ""],
            [AES.Encode("", iv, key), AES.Encode("text", iv, "AAAA"), AES.Decode("no base64", iv, key), AES.Decode("AAAA", iv, key)]);
    }
}
