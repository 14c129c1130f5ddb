using System.Globalization;
using System.Numerics;
using System.Reflection;
using System.Text.Json.Nodes;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Creates a malicious level for tests. It contains components with absurd values, and calls their callable methods with absurd arguments.
/// </summary>
public sealed class HostileLevel(float number, int whole, int count, bool hasReferences)
{
    private const int MaxNested = 3;
    private const int MaxParticles = 500;
    private const float FirstCall = 0.3f;
    private const float SecondsBetweenCalls = 0.01f;

    private static readonly Dictionary<Type, string> Files = new()
    {
        [typeof(Material)] = "materials/Diamond",
        [typeof(Mesh)] = "Sphere",
        [typeof(Sprite)] = "pictures/crown",
        [typeof(SoundClip)] = "levels/click/song",
    };

    // The component type of each object that is added to the course, in the order of the file.
    private readonly List<Type> cast = [];
    private float nextCall = FirstCall;

    /// <summary>All component types that a scene file can name.</summary>
    public static IReadOnlyList<Type> Types { get; } =
    [
        .. WholeGame.Assemblies.Prepend(typeof(Component).Assembly).SelectMany(static assembly => assembly.GetTypes())
            .Where(static type => type.IsSubclassOf(typeof(Component)) && type is { IsAbstract: false, IsGenericTypeDefinition: false })
            .Where(static type => !type.IsAssignableTo(typeof(Transform)) && TypeTable.Of(type).IsForLevels),
    ];

    /// <summary>
    /// Adds one object of each type to a course, together with the objects that they refer to. Returns the text of the new scene file.
    /// </summary>
    public string Write(string course, IReadOnlyList<Type> types)
    {
        cast.Clear();
        cast.AddRange(types);
        nextCall = FirstCall;
        var parts = new JsonArray();
        for (var i = 0; i < cast.Count; i++) parts.Add(MakeObject(i, cast[i]));
        var file = JsonNode.Parse(course)!;
        file["root"]!["children"]!.AsArray().Add(new JsonObject { ["name"] = "Harm", ["position"] = new JsonArray(40, 0, 20), ["children"] = parts });
        return file.ToJsonString();
    }

    private JsonObject MakeObject(int index, Type type)
    {
        var info = TypeTable.Of(type);
        var members = Fill(info.Members, type);
        if (members.Remove("type", out var own)) members["_type"] = own;
        members.Insert(0, "type", TypeTable.NameOf(type));
        var components = new JsonArray { members };
        var path = $"Harm/{index}:{TypeTable.NameOf(type)}";
        string[] calls = [.. info.Callable.Select(method => Call(path, method)).OfType<string>()];
        // The first call is repeated at the end, because the other calls may have left a broken state.
        foreach (var call in calls.Concat(calls.Take(1)))
        {
            components.Add(new JsonObject { ["type"] = nameof(TimeAnimator), ["TriggerTime"] = nextCall, ["OnTriggered"] = new JsonArray(call) });
            nextCall += SecondsBetweenCalls;
        }

        var json = new JsonObject { ["name"] = index.ToString(CultureInfo.InvariantCulture), ["components"] = components };
        if (type == typeof(Canvas) || type.IsAssignableTo(typeof(Graphic)) || type.IsAssignableTo(typeof(LayoutGroup))) json["rect"] = new JsonObject();
        return json;
    }

    private JsonObject Fill(IEnumerable<AuthoredMember> members, Type owner, int depth = 0)
    {
        var json = new JsonObject();
        foreach (var member in members)
        {
            if (member.IsSignal || !Value(member.Type, owner, depth, out var value)) continue;
            // Limit the number of particles. Too many particles make the reader reject the whole file, and none of its other values would be tested.
            json[member.Name] = member.Name == nameof(ParticleSystem.MaxParticles) ? Math.Min(whole, MaxParticles) : value;
        }

        return json;
    }

    // Creates a value of the type. Returns false if the member should be left out of the file.
    private bool Value(Type type, Type owner, int depth, out JsonNode? value)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        value = Plain(type);
        if (value is not null) return true;
        if (ListType.ItemOf(type) is { } item)
        {
            var list = new JsonArray();
            for (var i = 0; i < count && Value(item, owner, depth, out var entry); i++) list.Add(entry);
            value = list;
        }
        else if (type.IsAssignableTo(typeof(SceneEntity)) || type.IsInterface)
        {
            if (hasReferences) value = PlaceOf(type == typeof(SceneObject) || type.IsAssignableFrom(owner) ? owner : type);
        }
        else if (Resources.Knows(type))
        {
            if (hasReferences && Files.TryGetValue(type, out var file)) value = file;
        }
        else if (RecordType.Of(type) is { } record && depth < MaxNested)
        {
            value = Fill(record.Members, owner, depth + 1);
        }
        else
        {
            return false;
        }

        return value is not null || !type.IsValueType;
    }

    private JsonNode? Plain(Type type)
    {
        if (type.IsEnum) return Enum.GetNames(type)[^1];
        if (type == typeof(bool)) return count > 0;
        if (type == typeof(short)) return short.MaxValue;
        if (type == typeof(int) || type == typeof(long)) return whole;
        if (type == typeof(float)) return Number();
        if (type == typeof(double)) return double.IsFinite(number) ? number : double.MaxValue;
        if (type == typeof(string)) return "x";
        if (type == typeof(Vector2)) return Row(2);
        if (type == typeof(Vector3)) return Row(3);
        if (type == typeof(Vector4) || type == typeof(Quaternion)) return Row(4);
        if (type == typeof(Color)) return string.Create(CultureInfo.InvariantCulture, $"{number} {number} {number} {number}");
        if (type == typeof(Curve)) return new JsonArray(Row(4), new JsonArray(1, Number(), 0, 0));
        return type == typeof(LayerMask) ? "All" : null;
    }

    private JsonArray Row(int length) => new([.. Enumerable.Range(0, length).Select(_ => Number())]);

    // Returns the path of an object of this type, or null. Adds the object to the file if necessary.
    private string? PlaceOf(Type type)
    {
        if (type.IsAssignableTo(typeof(Transform))) return type == typeof(Transform) ? "/" : null;
        if (cast.FindIndex(type.IsAssignableFrom) is >= 0 and var known) return $"Harm/{known}";
        if (Types.FirstOrDefault(type.IsAssignableFrom) is not { } actor) return null;
        cast.Add(actor);
        return $"Harm/{cast.Count - 1}";
    }

    private JsonNode Number() => float.IsFinite(number) ? number : number.ToString(CultureInfo.InvariantCulture);

    private string? Call(string path, MethodInfo method)
    {
        var parameters = method.GetParameters();
        string?[] arguments = [.. parameters.Select(parameter => Literal(parameter.ParameterType))];
        if (arguments.Contains(null)) arguments = [];
        if (parameters.Skip(arguments.Length).Any(static parameter => !parameter.HasDefaultValue)) return null;
        return $"{path}.{(method.IsSpecialName ? method.Name[4..] : method.Name)}({string.Join(", ", arguments)})";
    }

    private string? Literal(Type type) => type switch
    {
        _ when type == typeof(bool) => "true",
        _ when type == typeof(string) => "\"x\"",
        _ when type == typeof(Vector3) => Row(3).ToJsonString(),
        _ when type == typeof(int) => whole.ToString(CultureInfo.InvariantCulture),
        _ when type == typeof(float) => float.IsFinite(number) ? number.ToString("E1", CultureInfo.InvariantCulture) : "1e300",
        { IsEnum: true } => $"\"{Enum.GetNames(type)[^1]}\"",
        _ => null,
    };
}
