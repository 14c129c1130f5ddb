/*
 * Turns a live object tree into JSON text that holds mainly what differs from a baseline. Write
 * walks the tree once and compares objects, components and members with a counterpart, which is
 * the matching piece of a freshly built template or, without a template, a plain default. The walk
 * also collects the materials that have no resource path, so their table can be written only
 * afterwards. Caches and the map of counterparts are shared by the whole walk, so a writer belongs
 * to one tree, which must not change meanwhile.
 */
using System.Collections;
using System.Numerics;
using System.Text.Json.Nodes;

namespace Segno.Engine;

/// <summary>Writes a tree of objects as the text of a scene file. To keep the file short, most default values are left out.</summary>
internal sealed class SceneFileWriter(SceneObject root)
{
    /// <summary>
    /// ScenePaths caches the children of a parent by name and renews them only when their number
    /// changes, so a rename during the walk would give stale paths.
    /// </summary>
    private readonly ScenePaths paths = new(root);
    private readonly Dictionary<Material, string> materials = [];
    private readonly Dictionary<Type, Component> plain = [];
    private readonly Dictionary<string, SceneObject> templates = [];

    // Maps objects and components that a template created to their counterparts in a new copy of the template.
    private readonly Dictionary<SceneEntity, SceneEntity> originals = [];

    public string Write()
    {
        // The tree must be written first, because NameOf fills `materials` on the way. The JSON
        // still lists the materials before the root, since keys keep the order in which they are
        // added.
        var tree = WriteObject(root, null);
        var json = new JsonObject();
        if (materials.Count > 0)
            json["materials"] = new JsonObject(materials.OrderBy(entry => entry.Value, StringComparer.Ordinal)
                .Select(entry => KeyValuePair.Create(entry.Value, (JsonNode?)WriteMaterial(entry.Key, entry.Value))));
        json["root"] = tree;
        return DataText.Format(json);
    }

    /// <summary>
    /// `original` is the counterpart in a template that an object above already matched, or null if
    /// the object stands on its own. An unchanged part yields an empty JSON object, which the
    /// caller drops.
    /// </summary>
    private JsonObject WriteObject(SceneObject source, SceneObject? original)
    {
        var json = new JsonObject();
        var isPart = original is not null;
        // A part does not look up a template of its own, so its changes are relative to the
        // outermost template. Match must cover the whole subtree before members are compared,
        // because a reference can point to a part that is visited later. If it fails, the object
        // is compared with plain defaults instead.
        if (!isPart && source.Template is { } path && TemplateAt(path) is { } template && Match(source, template))
        {
            original = template;
            json["template"] = path;
        }

        if (source.Name != original?.Name) json["name"] = source.Name;
        if (source.Tag != (original?.Tag ?? "")) json["tag"] = source.Tag;
        if (source.Layer != (original?.Layer ?? Layers.Default)) json["layer"] = Layers.NameOf(source.Layer);
        if (source.IsActive != (original?.IsActive ?? true)) json["active"] = source.IsActive;
        WritePlace(source.Transform, original?.Transform, json);
        WriteComponents(source, original, json);

        var inside = new JsonObject();
        var children = new JsonArray();
        // Match guarantees that the template's children come first. With 2 of them and 3 children
        // present, indices 0 and 1 are written as changes under "inside", keyed by their path from
        // `source`, and index 2 as a new child.
        var known = original?.Children.Count ?? 0;
        for (var i = 0; i < source.Children.Count; i++)
        {
            var child = source.Children[i];
            if (i >= known) children.Add(WriteObject(child, null));
            else if (WriteObject(child, original!.Children[i]) is { Count: > 0 } changes) inside[new ScenePaths(source).To(child)!] = changes;
        }

        if (inside.Count > 0) json["inside"] = inside;
        if (children.Count > 0) json["children"] = children;
        return json;
    }

    private void WritePlace(Transform place, Transform? original, JsonObject json)
    {
        if (place is RectTransform)
        {
            // Only z is written, because the rectangle determines x and y.
            if (place.LocalPosition.Z != (original?.LocalPosition.Z ?? 0)) json["position"] = DataText.Write(new Vector3(0, 0, place.LocalPosition.Z));
        }
        else if (place.LocalPosition != (original?.LocalPosition ?? Vector3.Zero))
        {
            json["position"] = DataText.Write(place.LocalPosition);
        }

        if (place.LocalRotation != (original?.LocalRotation ?? Quaternion.Identity)) json["rotation"] = DataText.Write(place.LocalEulerAngles);
        if (place.LocalScale != (original?.LocalScale ?? Vector3.One)) json["scale"] = DataText.Write(place.LocalScale);
        if (place is not RectTransform rect) return;
        // These three members are removed again because position, rotation and scale have their
        // own entries above.
        var members = WriteMembers(place, original ?? PlainOf(place));
        members.Remove(nameof(place.LocalPosition));
        members.Remove(nameof(place.LocalRotation));
        members.Remove(nameof(place.LocalScale));
        if (json.ContainsKey("position")) members[nameof(rect.AnchoredPosition)] = DataText.Write(rect.AnchoredPosition);
        // A new object gets "rect" even if it is empty. WriteComponents skips the transform, so
        // this key alone shows that the object has a RectTransform.
        if (members.Count > 0 || original is null) json["rect"] = members;
    }

    private void WriteComponents(SceneObject source, SceneObject? original, JsonObject json)
    {
        var entries = new List<JsonNode?>();
        var needed = new HashSet<Type>();
        // Go backwards, because an unchanged component needs an entry only if a later component of the same type has one.
        for (var i = source.Components.Count - 1; i > 0; i--)
        {
            var component = source.Components[i];
            // Index 0 is the transform, so without an original the components from index 1 on
            // count as new.
            var isNew = i >= (original?.Components.Count ?? 1);
            var members = WriteMembers(component, isNew ? PlainOf(component) : original!.Components[i]);
            // If a template has two components of one type and only the second changed, the first
            // still gets an entry with just its type, so that the second keeps its place in the
            // order.
            if (!isNew && members.Count == 0 && !needed.Contains(component.GetType())) continue;
            if (!component.TypeInfo.IsForLevels) throw NotForLevels(component);
            needed.Add(component.GetType());
            // The key "type" already holds the component's type, so a member with the name "type" is written as "_type".
            if (members.Remove("type", out var own)) members["_type"] = own;
            members.Insert(0, "type", TypeTable.NameOf(component.GetType()));
            entries.Insert(0, members);
        }

        if (entries.Count > 0) json["components"] = new JsonArray([.. entries]);
    }

    /// <summary>
    /// Adds the object path and member name to an error. A SceneFileException passes unchanged
    /// because it already names its place. Members of nested records are not wrapped separately, so
    /// their errors appear under the component's member.
    /// </summary>
    private JsonObject WriteMembers(Component component, Component original)
    {
        var json = new JsonObject();
        foreach (var member in component.TypeInfo.Members)
        {
            try
            {
                WriteMember(component, original, member, json);
            }
            catch (Exception exception) when (exception is not SceneFileException)
            {
                throw new SceneFileException($"{component.SceneObject.Path}, {component.GetType().Name}.{member.Name}: {exception.Message}", exception);
            }
        }

        return json;
    }

    private void WriteMember(object owner, object original, AuthoredMember member, JsonObject json)
    {
        var (value, usual) = (member.Get(owner), member.Get(original));
        if (member.IsSignal)
        {
            // Calls are told apart by position: if the original has 2 and the owner has 3, only
            // the third is written.
            var calls = ((ISignal)value!).Content.Skip(((ISignal)usual!).Content.Count())
                .Select(call => (JsonNode?)(!call.Target.TypeInfo.IsForLevels ? throw NotForLevels(call.Target)
                    : SceneWiring.Write(call, member.Type, paths) ?? throw Outside(call.Target))).ToArray();
            if (calls.Length > 0) json[member.Name] = new JsonArray(calls);
        }
        else if (!IsSame(value, usual))
        {
            json[member.Name] = WriteValue(value, member.Type);
        }
    }

    private JsonNode? WriteValue(object? value, Type type)
    {
        // An explicit null differs from a missing member: it records that the value was cleared
        // although the original has one.
        if (!Existence.Alive(value)) return null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (DataText.Knows(type)) return DataText.Write(value, type);
        // Passing the declared type lets the path omit the component's name where the object's
        // first component of that type is the right one.
        if (value is SceneEntity entity) return paths.To(entity, type) ?? throw Outside(entity);
        if (value is Material material) return Resources.PathOf(material) ?? NameOf(material);
        if (Resources.Knows(type)) return Resources.PathOf(value) ?? throw new FormatException($"this {type.Name} is no resource with a path");
        if (ListType.ItemOf(type) is { } item) return new JsonArray([.. ((IEnumerable)value).Cast<object?>().Select(entry => WriteValue(entry, item))]);
        // The JSON of a record holds no type name, so the value must have exactly the declared
        // type; a subclass is rejected.
        if (value.GetType() != type || RecordType.Of(type) is not { } record)
            throw new FormatException($"a {value.GetType().Name} cannot stand in a scene file");
        var json = new JsonObject();
        // A new record serves as the baseline, so a record with only default values becomes an
        // empty object.
        var usual = record.Create();
        foreach (var member in record.Members) WriteMember(value, usual, member, json);
        return json;
    }

    /// <summary>
    /// Decides whether a member can be left out. Two values that are not alive count as equal, and
    /// one alone as a difference.
    /// </summary>
    private bool IsSame(object? value, object? other)
    {
        if (!Existence.Alive(value) || !Existence.Alive(other)) return !Existence.Alive(value) && !Existence.Alive(other);
        if (ReferenceEquals(value, other)) return true;
        switch (value)
        {
            case string or ValueType: return value.Equals(other);
            // A reference is unchanged if it points to the counterpart of what the template's
            // reference points to. An entity without a counterpart gives null here, so it counts
            // as changed.
            case SceneEntity entity: return ReferenceEquals(originals.GetValueOrDefault(entity), other);
            case Curve curve: return curve.Keys.SequenceEqual(((Curve)other).Keys);
            // Separate material instances count as the same if their names and written contents
            // agree.
            case Material material:
                return material.Name == ((Material)other).Name && JsonNode.DeepEquals(MaterialText.Write(material), MaterialText.Write((Material)other));
            case IList list:
                return list.Count == ((IList)other).Count
                    && list.Cast<object?>().Zip(((IList)other).Cast<object?>()).All(pair => IsSame(pair.First, pair.Second));
        }

        // Values that are neither handled above nor records count as different, so they reach
        // WriteValue, which writes or rejects them.
        return value.GetType() == other.GetType()
            && RecordType.Of(value.GetType()) is { } record
            && Array.TrueForAll(record.Members, member => IsSame(member.Get(value), member.Get(other)));
    }

    // Returns whether `source` still has the objects and components of the template in the same order. Stores the template's counterpart of each in `originals`.
    private bool Match(SceneObject source, SceneObject template)
    {
        // Extra components and children are allowed, but only after those of the template, because
        // the pairs are formed by index.
        if (source.Components.Count < template.Components.Count || source.Children.Count < template.Children.Count) return false;
        for (var i = 0; i < template.Components.Count; i++)
        {
            if (source.Components[i].GetType() != template.Components[i].GetType()) return false;
            originals[source.Components[i]] = template.Components[i];
        }

        for (var i = 0; i < template.Children.Count; i++)
            if (source.Children[i].Name != template.Children[i].Name || !Match(source.Children[i], template.Children[i])) return false;
        originals[source] = template;
        return true;
    }

    /// <summary>
    /// Builds each template once and keeps it for comparison with further copies. Null means that
    /// the object is written without a template.
    /// </summary>
    private SceneObject? TemplateAt(string path)
    {
        if (!TypeTable.IsForLevels(path)) return null;
        if (!templates.TryGetValue(path, out var template)) templates[path] = template = World.Build(path)!;
        return template;
    }

    /// <summary>
    /// The component is made on an object outside the world, where Adopt returns before Wake, so
    /// its values are those from before Awake. A RectTransform is taken from an interface object,
    /// because it is the object's own transform.
    /// </summary>
    private Component PlainOf(Component component)
    {
        var type = component.GetType();
        if (!plain.TryGetValue(type, out var made))
            plain[type] = made = component is RectTransform ? SceneObject.Rect("").Transform : new SceneObject("").Add(type);
        return made;
    }

    private string NameOf(Material material)
    {
        if (materials.TryGetValue(material, out var name)) return name;
        var basis = material.Name.Length > 0 ? material.Name : "Material";
        name = basis;
        // Resource names are avoided as well, because a material member holds either a resource
        // path or a name from this table. A second material named "Stone" becomes "Stone 2", and a
        // third "Stone 3".
        for (var i = 2; materials.ContainsValue(name) || Resources.Has(name); i++) name = $"{basis} {i}";
        return materials[material] = name;
    }

    private static JsonObject WriteMaterial(Material material, string name)
    {
        var json = MaterialText.Write(material);
        // The key stands for the name unless NameOf changed it. A material without a name gets the
        // key "Material", and its empty name is written here.
        if (material.Name != name) json["name"] = material.Name;
        return json;
    }

    private static SceneFileException NotForLevels(Component component) =>
        new($"{component.SceneObject.Path}: {component.GetType().Name} is not for levels. If nothing that it does can harm a player, mark it [ForLevels].");

    /// <summary>
    /// This is a FormatException so that WriteMembers catches it and adds which component and
    /// member hold the reference.
    /// </summary>
    private static FormatException Outside(SceneEntity entity) =>
        new($"{(entity as SceneObject ?? ((Component)entity).SceneObject).Path} lies outside the scene");
}
