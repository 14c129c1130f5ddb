using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.Json;

namespace Segno.Engine;

/// <summary>
/// Creates a tree of objects from the text of a scene file. The members of components are set last, because they can refer to any object in the file.
/// </summary>
internal sealed class SceneFileReader(string fileName)
{
    // The largest number of objects and components in a scene file. They all enter the world in one frame, which must stay short.
    private const int MaxParts = 28_000;
    private const int MaxColliders = 400;
    private const int MaxBodies = 40;
    private const int MaxCameras = 8;

    // The largest number of mesh vertices in a level. A mesh that several objects show counts several times.
    private const int MaxCorners = 1_000_000;

    // The largest number of letters in a level. Each letter is a separate quad, so more letters would make frames too long.
    private const int MaxLetters = 5_000;

    // The largest number of colliders on bodies and their children. More of them would make frames too long.
    private const int MaxMovingColliders = 25;

    // The largest number of objects inside each other. This and the following limits keep a small file from overloading the game.
    private const int MaxDepth = 100;
    private const int MaxMaterials = 1_000;
    private const int MaxColliderCorners = 2_000;
    private const int MaxCalls = 2_000;
    private const int MaxEntries = 2_000;
    private const int MaxTextSize = 6_000;

    private static readonly JsonDocumentOptions Options = new() { MaxDepth = 1000, AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip };

    private readonly Dictionary<string, Material> materials = [];
    private readonly HashSet<object> decoded = [];
    private readonly Dictionary<SceneObject, ScenePaths> insides = [];
    private readonly List<(Component Component, JsonElement Members)> unfilled = [];

    // For each component type, the index at which the search for the object's next component of that type starts.
    private readonly Dictionary<Type, int> places = [];
    private ScenePaths paths = null!;
    private int parts;
    private readonly List<Collider> colliders = [];
    private readonly List<Component> volumeListeners = [];
    private readonly List<Component> texts = [];
    private readonly List<MeshRenderer> meshes = [];
    private readonly List<ParticleSystem> particles = [];

    // The total number of vertices of the meshes in the file. A mesh counts once for each reference to it.
    private long corners;
    private long bytes;
    private double painted;
    private int bodies;
    private int cameras;
    private int calls;

    // The depth in the tree of the object that is being built; 1 for the root.
    private int depth;

    // These three fields describe the current position in the file, for error messages.
    private SceneObject? owner;
    private Component? filled;
    private string? detail;

    private string Place => detail is null ? owner?.Path ?? "the file"
        : owner is null ? detail
        : filled is null ? $"{owner.Path}/{detail}"
        : $"{owner.Path}, {filled.GetType().Name}.{detail}";

    public SceneObject Read(ReadOnlyMemory<byte> text)
    {
        try
        {
            using var document = JsonDocument.Parse(text, Options);
            var root = BuildObject(document.RootElement.GetProperty("root"), null);
            (owner, detail) = (null, "all objects together");
            // A volume listener without a collider can add one when it starts, so it counts as a collider.
            Check(colliders.Count + volumeListeners.Count(static listener => listener.SceneObject.Get<Collider>() is null), MaxColliders, "colliders");
            Check(colliders.Count(static collider => collider.SceneObject.FindAbove<Body>() is not null), MaxMovingColliders, "colliders of bodies");
            paths = new(root);
            if (document.RootElement.TryGetProperty("materials", out var list)) ReadMaterials(list);
            foreach (var (component, members) in unfilled) Fill(component, members);
            (owner, detail) = (null, "all texts together");
            Check(texts.Sum(static text => (text is TextMesh mesh ? mesh.Text : ((Text)text).Content)?.Length ?? 0), MaxLetters, "letters");
            detail = "all colliders together";
            Check(colliders.OfType<MeshCollider>().Sum(static collider => (long)(collider.Mesh?.Corners.Length ?? 0)), MaxColliderCorners, "corners of colliders");
            detail = "all meshes together";
            Check(meshes.Sum(static renderer => (long)(renderer.Mesh?.Corners.Length ?? 0))
                + particles.Sum(static system => (long)(system.ParticleMesh?.Corners.Length ?? 0) * system.MaxParticles), MaxCorners, "corners");
            return root;
        }
        catch (Exception exception) when (exception is not SceneFileException)
        {
            var cause = exception is TargetInvocationException { InnerException: { } inner } ? inner : exception;
            throw new SceneFileException($"{fileName}, {Place}: {cause.Message}", exception);
        }
    }

    private SceneObject BuildObject(JsonElement json, SceneObject? parent)
    {
        Check(++depth, MaxDepth, "objects inside each other");
        var name = json.TryGetProperty("name", out var given) ? given.GetString()! : null;
        (owner, detail) = (parent, name ?? "root");
        SceneObject built;
        if (json.TryGetProperty("template", out var template))
        {
            var path = template.GetString()!;
            built = TypeTable.IsForLevels(path) ? World.Build(path)! : throw new FormatException($"there is no template {path} for levels");
            if (parent is not null) built.SetParent(parent, keepWorldPose: false);
            built.Name = name ?? built.Name;
        }
        else
        {
            built = json.TryGetProperty("rect", out _) ? SceneObject.Rect(name ?? "", parent) : new(name ?? "", parent);
        }

        Count(built);
        Apply(json, built);
        depth--;
        return built;
    }

    private void Count(SceneObject tree)
    {
        foreach (var component in tree.ComponentList) Count(component);
        foreach (var child in tree.ChildList) Count(child);
    }

    private void Count(Component component)
    {
        Check(++parts, MaxParts, "objects and components together");
        if (component is Collider collider)
        {
            colliders.Add(collider);
            Check(colliders.Count, MaxColliders, "colliders");
        }
        else if (component is IVolumeListener) volumeListeners.Add(component);
        else if (component is Body) Check(++bodies, MaxBodies, "bodies");
        else if (component is TextMesh or Text) texts.Add(component);
        else if (component is MeshRenderer renderer) meshes.Add(renderer);
        else if (component is ParticleSystem system) particles.Add(system);
        else if (component is Camera) Check(++cameras, MaxCameras, "cameras");
    }

    private static void Check(long count, long most, string what)
    {
        if (count > most) throw new FormatException($"there are more than {most} {what}");
    }

    private static void CheckSize(JsonElement json) => Check(JsonMarshal.GetRawUtf8Value(json).Length, MaxTextSize, "bytes in one text");

    private void Apply(JsonElement json, SceneObject target)
    {
        foreach (var entry in json.EnumerateObject())
        {
            LevelBudget.Spend();
            var value = entry.Value;
            switch (entry.Name)
            {
                case "name" or "template": break;
                case "tag": target.Tag = value.GetString()!; break;
                case "layer": target.Layer = LayerNamed(value.GetString()!); break;
                case "active": target.IsActive = value.GetBoolean(); break;
                case "position": target.Transform.LocalPosition = DataText.Numbers(value, 3).AsVector3(); break;
                case "rotation": target.Transform.LocalEulerAngles = DataText.Numbers(value, 3).AsVector3(); break;
                case "scale": target.Transform.LocalScale = DataText.Numbers(value, 3).AsVector3(); break;
                case "rect": unfilled.Add((target.Transform, value)); break;
                case "components": BuildComponents(value, target); break;
                case "inside":
                    if (!insides.TryGetValue(target, out var inside)) insides[target] = inside = new(target);
                    foreach (var part in value.EnumerateObject())
                    {
                        (owner, detail) = (target, null);
                        Apply(part.Value, inside.Find(part.Name) ?? throw new FormatException($"the template has no object {part.Name}"));
                    }

                    break;
                case "children":
                    foreach (var child in value.EnumerateArray()) BuildObject(child, target);
                    break;
                default:
                    throw new FormatException($"objects have no \"{entry.Name}\"");
            }
        }
    }

    // Matches the component entries of the file with the components of the object, by type and order. Missing components are added.
    private void BuildComponents(JsonElement json, SceneObject target)
    {
        places.Clear();
        foreach (var members in json.EnumerateArray())
        {
            var name = members.GetProperty("type").GetString()!;
            var type = TypeTable.Named(name);
            if (type is null || type.IsAssignableTo(typeof(Transform))) throw new FormatException($"there is no component type {name}");
            if (!TypeTable.Of(type).IsForLevels) throw new FormatException($"{name} is not for levels");
            var place = places.GetValueOrDefault(type);
            while (place < target.ComponentList.Count && target.ComponentList[place].GetType() != type) place++;
            if (place == target.ComponentList.Count) Count(target.Add(type));
            places[type] = place + 1;
            unfilled.Add((target.ComponentList[place], members));
        }
    }

    private void ReadMaterials(JsonElement list)
    {
        Check(list.GetPropertyCount(), MaxMaterials, "materials");
        foreach (var material in list.EnumerateObject())
        {
            (owner, detail) = (null, $"material {material.Name}");
            CheckSize(material.Value);
            var read = materials[material.Name] = MaterialText.Read(material.Value, material.Name);
            foreach (var (_, value) in read.Properties) CountMemory(value);
        }
    }

    private void Fill(Component component, JsonElement members)
    {
        var type = component.TypeInfo;
        (owner, filled) = (component.SceneObject, component);
        foreach (var entry in members.EnumerateObject())
        {
            detail = null;
            if (entry.NameEquals("type"u8)) continue;
            var member = entry.NameEquals("_type"u8) ? Array.Find(type.Members, static member => member.Name == "type") : Find(type.Members, entry);
            if (member is null && type.Ignores(entry.Name)) continue;
            if (member is null) throw new FormatException($"{component.GetType().Name} has no member {entry.Name}");
            detail = member.Name;
            Set(component, member, entry.Value);
        }

        filled = null;
    }

    private void Set(object owner, AuthoredMember member, JsonElement value)
    {
        if (!member.IsSignal)
        {
            member.Set(owner, ReadValue(value, member.Type));
            return;
        }

        var signal = (ISignal)member.Get(owner)!;
        calls += value.GetArrayLength();
        Check(calls, MaxCalls, "calls");
        foreach (var entry in value.EnumerateArray())
            if (SceneWiring.Read(entry.GetString()!, member.Type, paths) is { } call) signal.AddCall(call);
    }

    private object? ReadValue(JsonElement json, Type type)
    {
        LevelBudget.Spend();
        if (json.ValueKind == JsonValueKind.Null)
            return !type.IsValueType || Nullable.GetUnderlyingType(type) is not null ? null : throw new FormatException($"null is no {type.Name}");
        if (json.ValueKind == JsonValueKind.Array) Check(json.GetArrayLength(), MaxEntries, "entries in one list");
        else if (json.ValueKind == JsonValueKind.String) CheckSize(json);
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (DataText.Knows(type)) return DataText.Read(json, type);
        if (ListType.ItemOf(type) is { } item) return ReadList(json, type, item);
        if (json.ValueKind == JsonValueKind.String) return ReadReference(json.GetString()!, type);

        var record = RecordType.Of(type) ?? throw new FormatException($"{json.GetRawText()} is no {type.Name}");
        var value = record.Create();
        foreach (var entry in json.EnumerateObject())
        {
            if (Find(record.Members, entry) is { } member) Set(value, member, entry.Value);
            else if (!record.Ignores(entry.Name)) throw new FormatException($"{type.Name} has no member {entry.Name}");
        }

        return value;
    }

    private IList ReadList(JsonElement json, Type type, Type item)
    {
        IList list = type.IsArray ? Array.CreateInstance(item, json.GetArrayLength()) : ListType.Create(item);
        // An entry's index would be slower, because it is counted from the start of the list.
        foreach (var (i, entry) in json.EnumerateArray().Index())
        {
            var value = ReadValue(entry, item);
            if (type.IsArray) list[i] = value;
            else list.Add(value);
        }

        return list;
    }

    private object ReadReference(string path, Type type)
    {
        if (type == typeof(Material) && materials.TryGetValue(path, out var material)) return material;
        if (Resources.Knows(type))
        {
            var resource = Resources.Load(type, path) ?? throw new FormatException($"there is no {type.Name} {path}");
            // Check after each mesh instead of at the end of the file, because thousands of large meshes would fill the memory.
            if (resource is Mesh mesh) Check(corners += mesh.Corners.Length, MaxCorners, "corners");
            CountMemory(resource);
            return resource;
        }

        return (type == typeof(SceneObject) ? (object?)paths.Find(path) : paths.Find(path, type))
            ?? throw new FormatException($"the file has no {type.Name} {path}");
    }

    // Counts the memory of a decoded picture or sound, and the work of drawing a vector picture.
    private void CountMemory(object resource)
    {
        if (resource is Material { Properties: var properties })
        {
            foreach (var (_, value) in properties) CountMemory(value);
            return;
        }

        if (resource is not (Texture or Sprite or SoundClip) || !decoded.Add(resource)) return;
        bytes += resource switch
        {
            Texture texture => texture.ByteCount,
            Sprite sprite => sprite.ByteCount,
            _ => ((SoundClip)resource).ByteCount,
        };
        Check(bytes, LevelBudget.MaxBytes, "bytes of pictures and sounds");
        painted += (resource as Sprite)?.PaintedArea ?? 0;
        Check((long)painted, LevelBudget.MaxPainted, "pixels to paint");
    }

    private static AuthoredMember? Find(AuthoredMember[] members, JsonProperty entry)
    {
        foreach (var member in members)
            if (entry.NameEquals(member.TextName)) return member;
        return null;
    }

    private static int LayerNamed(string name) => Layers.Named(name) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer {name}");
}
