/*
 * Stores vectors, colours, rotations, rectangles and arrays by way of the class's single-value
 * setters and getters, so a component that is missing or damaged falls back to its own default
 * while the others keep their stored values. Vectors and colours are split by SetParts and read
 * back by the same suffixes; rotations and rectangles first become a Vector3 or Vector4 under a
 * prefixed key. The array methods pass a setter or getter for one element to SetArray and
 * GetArray, which build the element keys. Prefix, suffix and index make up the stored name, so a
 * change to them on either side loses touch with values already saved.
 */
using System.Drawing;
using System.Numerics;
using Brinecast.Engine;

namespace Brinecast.Client;

// This part adds values that take several entries: a vector or colour has one for each component, and an array one for each element and one for the
// length. DeleteKey doesn't delete these entries.
partial class CV_PlayerPrefs
{
    public static void SetVector2(string key, Vector2 value) => SetParts(key, "xy", value.X, value.Y);
    public static Vector2 GetVector2(string key, Vector2 defaultValue = default) =>
        new(GetFloat(key + "-x", defaultValue.X), GetFloat(key + "-y", defaultValue.Y));

    public static void SetVector3(string key, Vector3 value) => SetParts(key, "xyz", value.X, value.Y, value.Z);
    /// <summary>
    /// Reads x and y through GetVector2, which works because SetParts gives them the same suffixes
    /// for each vector size. GetVector4 builds on this method in the same way.
    /// </summary>
    public static Vector3 GetVector3(string key, Vector3 defaultValue = default) =>
        new(GetVector2(key, new(defaultValue.X, defaultValue.Y)), GetFloat(key + "-z", defaultValue.Z));

    public static void SetVector4(string key, Vector4 value) => SetParts(key, "xyzw", value.X, value.Y, value.Z, value.W);
    public static Vector4 GetVector4(string key, Vector4 defaultValue = default) =>
        new(GetVector3(key, new(defaultValue.X, defaultValue.Y, defaultValue.Z)), GetFloat(key + "-w", defaultValue.W));

    /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
    public static void SetColour(string key, Vector4 value) => SetParts(key, "rgba", value.X, value.Y, value.Z, value.W);
    public static Vector4 GetColour(string key, Vector4 defaultValue = default) => new(
        GetFloat(key + "-r", defaultValue.X),
        GetFloat(key + "-g", defaultValue.Y),
        GetFloat(key + "-b", defaultValue.Z),
        GetFloat(key + "-a", defaultValue.W));

    /// <summary>
    /// The bytes widen to float here but are read with GetInt. That works because a whole number is
    /// written without a decimal point: 200 is stored as "200", which parses as an int.
    /// </summary>
    public static void SetColour32(string key, Color value) => SetParts(key, "rgba", value.R, value.G, value.B, value.A);
    public static Color GetColour32(string key, Color defaultValue = default)
    {
        // FromArgb takes alpha first, unlike the "rgba" order of the suffixes.
        return Color.FromArgb(
            Channel("-a", defaultValue.A),
            Channel("-r", defaultValue.R),
            Channel("-g", defaultValue.G),
            Channel("-b", defaultValue.B));

        // The cast keeps the low eight bits instead of throwing, so a stored 300 would read as 44.
        // Text that is no whole number, such as "0.5", gives the default.
        byte Channel(string part, byte otherwise) => unchecked((byte)GetInt(key + part, otherwise));
    }

    /// <summary>
    /// Kept as three angles, not four components. The getter turns its default into angles too, so
    /// that a single missing angle can be filled in.
    /// </summary>
    public static void SetQuaternion(string key, Quaternion value) => SetVector3("Quaternion:" + key, value.ToAngles());
    public static Quaternion GetQuaternion(string key) => GetQuaternion(key, Quaternion.Identity);
    public static Quaternion GetQuaternion(string key, Quaternion defaultValue) =>
        Pose.FromAngles(GetVector3("Quaternion:" + key, defaultValue.ToAngles()));

    /// <summary>
    /// The four parts are x, y, width and height, stored with the suffixes x, y, z and w.
    /// </summary>
    public static void SetRect(string key, RectangleF value) => SetVector4("Rect:" + key, value.ToVector4());
    public static RectangleF GetRect(string key, RectangleF defaultValue = default) => new(GetVector4("Rect:" + key, defaultValue.ToVector4()));

    /// <summary>
    /// Needs a letter in names for each part. Key "pos" with "xy" and (1.5, 2) writes "pos-x" =
    /// "1.5" and "pos-y" = "2".
    /// </summary>
    static void SetParts(string key, string names, params ReadOnlySpan<float> parts)
    {
        for (int i = 0; i < parts.Length; i++) SetFloat($"{key}-{names[i]}", parts[i]);
    }

    public static void SetIntArray(string key, int[] values) => SetArray("Int", key, values, SetInt);
    /// <summary>
    /// The lambda is needed because a method with an optional parameter doesn't convert to a Func
    /// without it. GetQuaternion has a one-parameter overload and can be passed directly.
    /// </summary>
    public static int[] GetIntArray(string key) => GetArray("Int", key, k => GetInt(k));
    public static void SetFloatArray(string key, float[] values) => SetArray("Float", key, values, SetFloat);
    public static float[] GetFloatArray(string key) => GetArray("Float", key, k => GetFloat(k));
    public static void SetStringArray(string key, string[] values) => SetArray("String", key, values, SetString);
    public static string[] GetStringArray(string key) => GetArray("String", key, k => GetString(k));
    public static void SetBoolArray(string key, bool[] values) => SetArray("Bool", key, values, SetBool);
    public static bool[] GetBoolArray(string key) => GetArray("Bool", key, k => GetBool(k));
    public static void SetColourArray(string key, Vector4[] values) => SetArray("Colour", key, values, SetColour);
    public static Vector4[] GetColourArray(string key) => GetArray("Colour", key, k => GetColour(k));
    public static void SetColour32Array(string key, Color[] values) => SetArray("Colour32", key, values, SetColour32);
    public static Color[] GetColour32Array(string key) => GetArray("Colour32", key, k => GetColour32(k));
    public static void SetVector2Array(string key, Vector2[] values) => SetArray("Vector2", key, values, SetVector2);
    public static Vector2[] GetVector2Array(string key) => GetArray("Vector2", key, k => GetVector2(k));
    public static void SetVector3Array(string key, Vector3[] values) => SetArray("Vector3", key, values, SetVector3);
    public static Vector3[] GetVector3Array(string key) => GetArray("Vector3", key, k => GetVector3(k));
    public static void SetVector4Array(string key, Vector4[] values) => SetArray("Vector4", key, values, SetVector4);
    public static Vector4[] GetVector4Array(string key) => GetArray("Vector4", key, k => GetVector4(k));
    public static void SetQuaternionArray(string key, Quaternion[] values) => SetArray("Quaternion", key, values, SetQuaternion);
    public static Quaternion[] GetQuaternionArray(string key) => GetArray("Quaternion", key, GetQuaternion);
    public static void SetRectArray(string key, RectangleF[] values) => SetArray("Rect", key, values, SetRect);
    public static RectangleF[] GetRectArray(string key) => GetArray("Rect", key, k => GetRect(k));

    /// <summary>
    /// The type in the key keeps an int array and a float array of the same key apart. A null array
    /// throws before anything is written.
    /// </summary>
    static void SetArray<T>(string type, string key, T[] values, Action<string, T> set)
    {
        // After a shorter array is saved, the surplus old elements stay stored, but this length
        // keeps GetArray from reading them.
        SetInt($"PlayerPrefsArray:{type}:L:{key}", values.Length);
        for (int i = 0; i < values.Length; i++) set($"PlayerPrefsArray:{type}:{key}{i}", values[i]);
    }

    static T[] GetArray<T>(string type, string key, Func<string, T> get)
    {
        // A missing or damaged length reads as 0, so the result is an empty array and never null.
        // Max guards against a negative length, which would throw.
        var values = new T[Math.Max(0, GetInt($"PlayerPrefsArray:{type}:L:{key}"))];
        // An element that can't be read takes the default of its getter, such as 0, "" or the
        // identity rotation, and the array keeps its length.
        for (int i = 0; i < values.Length; i++) values[i] = get($"PlayerPrefsArray:{type}:{key}{i}");
        return values;
    }
}
