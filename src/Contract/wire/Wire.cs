/*
 * Turns records into JSON and back with one shared set of options, and writes and reads times in
 * one fixed form. Three converters replace the serializer's strict reading of int, bool and
 * string, so one odd value costs only that field and not the whole record. After a list is read,
 * DropHoles removes its null entries. Broken JSON still fails as a whole, which Wire.Read reports
 * as null, whereas WireTime.Read throws.
 */
using System.Collections;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brinecast.Contract;

/// <summary>
/// How records become JSON text and back. A value of an unexpected kind reads as 0, false or null; a text that is no JSON object of the wanted shape
/// gives null.
/// </summary>
public static class Wire
{
    /// <summary>
    /// The converters cover int, bool and string only. A long or float keeps the strict reading, so
    /// a quoted number there makes the whole read give null.
    /// </summary>
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, // names in all scripts stay readable
        Converters = { new LenientInt(), new LenientBool(), new LenientText() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropHoles } },
    };

    // Leaves out the null entries of lists, so that nobody who goes through a list of records has to expect one.
    static void DropHoles(JsonTypeInfo type)
    {
        // Lists of value types can't hold null and are left alone, as are arrays.
        if (type.Type.IsGenericType && type.Type.GetGenericTypeDefinition() == typeof(List<>) && !type.Type.GetGenericArguments()[0].IsValueType)
            type.OnDeserialized = static read =>
            {
                // Moves the kept entries forward in place, then cuts the tail: [a, null, b]
                // becomes [a, b, b] with kept = 2, and then [a, b]. Positions after a hole shift.
                var list = (IList)read;
                int kept = 0;
                for (int i = 0; i < list.Count; i++)
                    if (list[i] is { } record) list[kept++] = record;
                while (list.Count > kept) list.RemoveAt(list.Count - 1);
            };
    }

    /// <summary>
    /// Uses the runtime type, since the declared type object would hide the record's fields from
    /// the overload. A null record throws.
    /// </summary>
    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), Options);

    public static T? Read<T>(string text) where T : class => (T?)Read(text, typeof(T));

    public static object? Read(string text, Type type)
    {
        // The text "null" also gives null. Exceptions other than JsonException reach the caller.
        try { return JsonSerializer.Deserialize(text, type, Options); }
        catch (JsonException) { return null; }
    }

    sealed class LenientInt : JsonConverter<int>
    {
        /// <summary>
        /// Without this the serializer would reject null for an int before Read is called.
        /// </summary>
        public override bool HandleNull => true;
        public override void Write(Utf8JsonWriter writer, int value, JsonSerializerOptions options) => writer.WriteNumberValue(value);
        public override int Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            switch (reader.TokenType)
            {
                case JsonTokenType.Number:
                    // Fractions are cut towards zero and numbers beyond the range give 0: 12.7
                    // reads as 12, 3000000000 as 0.
                    return reader.TryGetInt32(out int whole) ? whole
                        : reader.TryGetDouble(out double real) && Math.Abs(real) < int.MaxValue ? (int)real
                        : 0;
                case JsonTokenType.String:
                    return int.TryParse(reader.GetString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out int parsed) ? parsed : 0;
                case JsonTokenType.True:
                    return 1;
                default:
                    // Moves past a whole object or array. A converter that stops inside one makes
                    // the serializer throw, and the entire record would be lost.
                    reader.Skip();
                    return 0;
            }
        }
    }

    sealed class LenientBool : JsonConverter<bool>
    {
        public override bool HandleNull => true;
        public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
        public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            switch (reader.TokenType)
            {
                case JsonTokenType.Number:
                    return reader.TryGetDouble(out double number) && number != 0;
                case JsonTokenType.String:
                    return reader.GetString() is "true" or "True" or "1";
                default:
                    reader.Skip();
                    // Skip leaves a plain true where it is, but ends on the closing token of an
                    // object or array, which therefore reads as false.
                    return reader.TokenType == JsonTokenType.True;
            }
        }
    }

    sealed class LenientText : JsonConverter<string>
    {
        public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteStringValue(value);
        public override string? Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            switch (reader.TokenType)
            {
                case JsonTokenType.String:
                    return reader.GetString();
                case JsonTokenType.Number:
                    // Keeps the digits as they were written, so 1.50 becomes "1.50" and long
                    // numbers aren't rounded.
                    return JsonElement.ParseValue(ref reader).GetRawText();
                default:
                    reader.Skip();
                    return null;
            }
        }
    }
}

public static class WireTime
{
    const string Form = "yyyy-MM-dd HH:mm:ss";

    public static string Write(DateTime time) => time.ToString(Form, CultureInfo.InvariantCulture);
    /// <summary>
    /// Accepts this form only and throws a FormatException for others. No time zone is written, so
    /// the result's Kind is Unspecified.
    /// </summary>
    public static DateTime Read(string text) => DateTime.ParseExact(text, Form, CultureInfo.InvariantCulture);
}
