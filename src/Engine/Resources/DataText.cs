/*
 * Converts single values between JSON and .NET objects, driven by a table that pairs a read and a
 * write function for each type. Read and Write look up that table; enums have no entry and go by
 * their member names. The two functions of a pair must stay in step, because files written by one
 * are read by the other. Format is a separate last step that lays out a finished JSON tree as file
 * text.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Segno.Engine;

/// <summary>Reads and writes single values in scene and material files. An invalid value usually causes a <see cref="FormatException"/>.</summary>
internal static class DataText
{
    /// <summary>
    /// Counted in characters from the start of a value, so the indentation and the member name
    /// before it do not use up the limit.
    /// </summary>
    private const int LineWidth = 160;
    private const string AllLayers = "All";

    private static readonly JsonSerializerOptions Options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// The entry for object puts a literal inside a JSON string, so that the text shows the type:
    /// the float 2 becomes the string "2.0", the int 2 becomes "2", and ReadLiteral tells them
    /// apart again.
    /// </summary>
    private static readonly Dictionary<Type, Form> Forms = new()
    {
        [typeof(bool)] = Form.Of(json => json.GetBoolean(), value => value),
        [typeof(short)] = Form.Of(json => json.GetInt16(), value => value),
        [typeof(int)] = Form.Of(json => json.GetInt32(), value => value),
        [typeof(long)] = Form.Of(json => json.GetInt64(), value => value),
        [typeof(float)] = Form.Of(ReadFloat, WriteFloat),
        [typeof(double)] = Form.Of(json => json.GetDouble(), value => value),
        [typeof(string)] = Form.Of(json => json.GetString()!, value => value),
        [typeof(Vector2)] = Form.Of(json => Numbers(json, 2).AsVector2(), value => Row(value.X, value.Y)),
        [typeof(Vector3)] = Form.Of(json => Numbers(json, 3).AsVector3(), value => Row(value.X, value.Y, value.Z)),
        [typeof(Vector4)] = Form.Of(json => Numbers(json, 4), value => Row(value.X, value.Y, value.Z, value.W)),
        [typeof(Quaternion)] = Form.Of(json => Numbers(json, 4).AsQuaternion(), value => Row(value.X, value.Y, value.Z, value.W)),
        [typeof(Color)] = Form.Of(json => ReadColor(json.GetString()), value => WriteColor(value)),
        [typeof(LayerMask)] = Form.Of(ReadLayers, WriteLayers),
        [typeof(Curve)] = Form.Of(ReadCurve, WriteCurve),
        [typeof(object)] = Form.Of(json => ReadLiteral(json.GetString()!), value => WriteLiteral(value)),
    };

    public static bool Knows(Type type) => type.IsEnum || Forms.ContainsKey(type);

    public static object Read(JsonElement json, Type type)
    {
        try
        {
            if (Forms.TryGetValue(type, out var form)) return form.Read(json);
            // An enum may be given as a name or as a number. A number is passed on as its raw
            // text, because GetString would throw for it.
            var text = json.ValueKind == JsonValueKind.Number ? json.GetRawText() : json.GetString();
            // Rejects numbers that stand for no member. Only 0 is always valid, because it means an empty set of flags.
            if (Enum.TryParse(type, text, out var value) && (value.ToString() is ['0'] or [not ('-' or (>= '0' and <= '9')), ..])) return value;
            throw new FormatException();
        }
        catch (Exception exception) when (exception is FormatException or InvalidOperationException)
        {
            // JSON accessors throw an InvalidOperationException for the wrong kind of value, such
            // as a list where a number belongs. Callers get a FormatException for this too, with
            // the rejected JSON in its message.
            throw new FormatException($"{json.GetRawText()} is no {type.Name}", exception);
        }
    }

    /// <summary>
    /// Without `type`, the value's own type picks the form. With typeof(object), 2f is stored as
    /// the string "2.0" instead of the number 2. A type without a form, such as an enum, is written
    /// by ToString.
    /// </summary>
    public static JsonNode Write(object value, Type? type = null) =>
        Forms.TryGetValue(type ?? value.GetType(), out var form) ? form.Write(value) : value.ToString()!;

    /// <summary>Reads a value whose form shows its type: <c>2</c>, <c>2.0</c>, <c>true</c>, <c>"x"</c> or <c>[1, 2, 3]</c>.</summary>
    public static object ReadLiteral(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return ReadLiteral(document.RootElement);
        }
        catch (JsonException exception)
        {
            throw new FormatException($"{text} is no value", exception);
        }
    }

    /// <summary>Reads integers, floats, bools, strings and vectors, separated by commas, such as <c>2, true, "x", [1, 2, 3]</c>.</summary>
    public static object[] ReadLiterals(string text)
    {
        try
        {
            // The added brackets turn the text into one JSON array, so an empty text gives an
            // empty array.
            using var document = JsonDocument.Parse($"[{text}]");
            // The array is filled before the document is disposed, because its elements cannot be
            // read afterwards.
            return [.. document.RootElement.EnumerateArray().Select(ReadLiteral)];
        }
        catch (JsonException exception)
        {
            throw new FormatException($"{text} is no value", exception);
        }
    }

    /// <summary>
    /// TryGetInt32 refuses "2.0" and numbers beyond the int range, so 2 becomes an int, while 2.0
    /// and 3000000000 become floats. A list must have exactly three numbers.
    /// </summary>
    public static object ReadLiteral(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.String => json.GetString()!,
        JsonValueKind.Number => json.TryGetInt32(out var number) ? (object)number : json.GetSingle(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        JsonValueKind.Array => Numbers(json, 3).AsVector3(),
        _ => throw new FormatException($"{json.GetRawText()} is no value"),
    };

    public static string WriteLiteral(object value)
    {
        // An enum becomes its quoted name, so ReadLiteral gives it back as a string.
        if (value is Enum) value = value.ToString()!;
        if (value is Vector3) return Write(value).ToJsonString();
        if (value is not float) return JsonSerializer.Serialize(value, Options);
        var digits = string.Create(CultureInfo.InvariantCulture, $"{value}");
        // 2f prints as "2", which would be read back as an int, so it becomes "2.0". "0.5" and
        // "1E+20" already read as floats.
        return digits.AsSpan().ContainsAny('.', 'E') ? digits : digits + ".0";
    }

    /// <summary>Reads a colour such as "#RRGGBB" or "#RRGGBBAA". Other colours are four numbers such as "0.5 0.25 1.5 1".</summary>
    public static Color ReadColor(string? text)
    {
        if (text is ['#', ..] && Color.TryParse(text, out var color)) return color;
        // Null and a malformed "#" text arrive here as a single part, so the count check rejects
        // them.
        var parts = (text ?? "").Split(' ');
        if (parts.Length != 4) throw new FormatException();
        return Color.From(new([.. parts.Select(part => float.Parse(part, CultureInfo.InvariantCulture))]));
    }

    public static string WriteColor(Color color)
    {
        var hex = "#" + color.ToHex();
        // Hex is used only if it gives back an equal colour; otherwise rounding would change the
        // stored value. For an opaque colour, [..7] keeps just "#" and six digits.
        if (Color.TryParse(hex, out var rounded) && rounded == color) return color.A == 1 ? hex[..7] : hex;
        return string.Create(CultureInfo.InvariantCulture, $"{color.R} {color.G} {color.B} {color.A}");
    }

    /// <summary>
    /// Formats JSON. Short lists and objects get a single line, so that a small change of the data usually changes only one line of the file.
    /// </summary>
    public static string Format(JsonNode node)
    {
        var text = new System.Text.StringBuilder();
        Append(node, 0);
        return text.Append('\n').ToString();

        void Append(JsonNode? here, int depth)
        {
            var start = text.Length;
            // Tries a single line first. If that fails, the builder is cut back to the start of
            // the value, and each item is tried again on a line of its own. Null, scalars and
            // empty containers never fail, so only a filled list or object gets past this.
            if (AppendLine(here, start + LineWidth)) return;
            text.Length = start;
            var isObject = here is JsonObject;
            text.Append(isObject ? '{' : '[');
            var separator = "\n";
            // List items get an empty name, so that one loop serves both lists and objects.
            foreach (var (name, item) in here is JsonObject members ? members : here!.AsArray().Select(item => new KeyValuePair<string, JsonNode?>("", item)))
            {
                text.Append(separator).Append(' ', depth * 2 + 2);
                if (isObject) text.Append(JsonSerializer.Serialize(name, Options)).Append(": ");
                Append(item, depth + 1);
                separator = ",\n";
            }

            text.Append('\n').Append(' ', depth * 2).Append(isObject ? '}' : ']');
        }

        // Appends a value in one line. Returns false if the value is a list or an object that is too long for this.
        bool AppendLine(JsonNode? here, int end)
        {
            switch (here)
            {
                case JsonObject { Count: > 0 } members:
                    var separator = "{ ";
                    foreach (var (name, item) in members)
                    {
                        text.Append(separator).Append(JsonSerializer.Serialize(name, Options)).Append(": ");
                        // Stops soon after the limit is passed, so that a large tree is not
                        // written in full at each level just to be cut back. Nested values share
                        // the line and therefore the same `end`.
                        if (!AppendLine(item, end) || text.Length > end) return false;
                        separator = ", ";
                    }

                    text.Append(" }");
                    return true;
                case JsonArray { Count: > 0 } items:
                    text.Append('[');
                    for (var i = 0; i < items.Count; i++)
                    {
                        if (i > 0) text.Append(", ");
                        if (!AppendLine(items[i], end) || text.Length > end) return false;
                    }

                    text.Append(']');
                    return true;
                default:
                    // The length is not checked here. A very long string makes the container
                    // around it break into lines, but is itself accepted.
                    text.Append(here is null ? "null" : here.ToJsonString(Options));
                    return true;
            }
        }
    }

    /// <summary>Reads a list of exactly `count` numbers, at most four.</summary>
    public static Vector4 Numbers(JsonElement json, int count)
    {
        var values = default(Vector4);
        // GetArrayLength throws an InvalidOperationException for anything but a list. Components
        // from `count` on stay 0.
        if (json.GetArrayLength() != count) throw new FormatException();
        for (var i = 0; i < count; i++) values[i] = ReadFloat(json[i]);
        return values;
    }

    // Reads a number. Infinite numbers are stored as strings, because JSON cannot express them.
    private static float ReadFloat(JsonElement json) =>
        json.ValueKind == JsonValueKind.String ? float.Parse(json.GetString()!, CultureInfo.InvariantCulture) : json.GetSingle();

    /// <summary>
    /// NaN becomes a string as well. ReadFloat parses these strings with the same culture.
    /// </summary>
    private static JsonNode WriteFloat(float value) => float.IsFinite(value) ? value : value.ToString(CultureInfo.InvariantCulture);

    private static JsonArray Row(params ReadOnlySpan<float> values)
    {
        var row = new JsonArray();
        foreach (var value in values) row.Add(WriteFloat(value));
        return row;
    }

    // Reads a list of layer names such as ["Default"], or "All".
    private static LayerMask ReadLayers(JsonElement json)
    {
        if (json.ValueKind == JsonValueKind.String) return json.GetString() == AllLayers ? LayerMask.All : throw new FormatException();
        var bits = 0u;
        // Each name sets the bit of its layer: layers 0 and 3 give 1 | 8 = 9. A negative index
        // means an unknown name, and an empty list gives an empty mask.
        foreach (var name in json.EnumerateArray()) bits |= Layers.Named(name.GetString()!) is >= 0 and var layer ? 1u << layer : throw new FormatException();
        return new(bits);
    }

    private static JsonNode WriteLayers(LayerMask layers) =>
        layers == LayerMask.All ? AllLayers
            : new JsonArray([.. Enumerable.Range(0, Layers.Count).Where(layers.Has).Select(static layer => (JsonNode?)Layers.NameOf(layer))]);

    /// <summary>
    /// Each key is a row of time, value, in slope and out slope, in the order in which WriteCurve
    /// stores them.
    /// </summary>
    private static Curve ReadCurve(JsonElement json) => new([.. json.EnumerateArray().Select(key =>
    {
        var values = Numbers(key, 4);
        return new Curve.Key(values[0], values[1], values[2], values[3]);
    })]);

    private static JsonNode WriteCurve(Curve curve) => new JsonArray([.. curve.Keys.Select(key => Row(key.Time, key.Value, key.InSlope, key.OutSlope))]);

    private sealed record Form(Func<JsonElement, object> Read, Func<object, JsonNode> Write)
    {
        /// <summary>
        /// Wraps typed functions so that forms of different types fit into one table. The cast only
        /// unboxes and does not convert: an int passed to the float form throws an
        /// InvalidCastException.
        /// </summary>
        public static Form Of<T>(Func<JsonElement, T> read, Func<T, JsonNode> write) where T : notnull => new(json => read(json), value => write((T)value));
    }
}
