namespace Segno.Engine;

/// <summary>
/// Converts objects and components of one tree to paths and back. "/" is the root, "Bridge/Door" a grandchild. "Door[2]" is the third child of that
/// name, "[4]" the fifth child. "Door:Gate" is the component Gate on the door.
/// </summary>
internal sealed class ScenePaths(SceneObject root)
{
    private readonly Dictionary<SceneObject, ILookup<string, SceneObject>> children = [];

    /// <summary>
    /// Returns the path of an object or component, or null if it lies outside the tree. The path names the component only if `type` does not identify
    /// it.
    /// </summary>
    public string? To(SceneEntity target, Type? type = null)
    {
        if (target is not Component component) return To((SceneObject)target);
        if (To(component.SceneObject) is not { } path) return null;
        if (type is not null && ReferenceEquals(Find(path, type), component)) return path;
        var index = component.SceneObject.Components.TakeWhile(other => !ReferenceEquals(other, component))
            .Count(other => other.GetType() == component.GetType());
        return $"{path}:{TypeTable.NameOf(component.GetType())}" + (index == 0 ? "" : $"[{index}]");
    }

    public SceneObject? Find(string path)
    {
        var here = root;
        if (path == "/") return here;
        foreach (var part in path.Split('/'))
        {
            var (name, index) = Parse(part);
            here = name.Length == 0 ? here.Children.ElementAtOrDefault(index) : ChildrenOf(here)[name].ElementAtOrDefault(index);
            if (here is null) return null;
        }

        return here;
    }

    /// <summary>
    /// Returns the component that the path names. If the path names only an object, returns the first component of this type on it.
    /// </summary>
    public Component? Find(string path, Type type)
    {
        var colon = path.IndexOf(':');
        if (colon < 0) return Find(path)?.Components.FirstOrDefault(type.IsInstanceOfType);
        var (name, index) = Parse(path[(colon + 1)..]);
        var named = TypeTable.Named(name);
        return named?.IsAssignableTo(type) == true
            ? Find(path[..colon])?.Components.Where(component => component.GetType() == named).ElementAtOrDefault(index)
            : null;
    }

    private string? To(SceneObject target)
    {
        if (ReferenceEquals(target, root)) return "/";
        if (target.Parent is not { } parent || To(parent) is not { } path) return null;
        return (ReferenceEquals(parent, root) ? "" : path + "/") + Part(target, parent);
    }

    private string Part(SceneObject target, SceneObject parent)
    {
        // An empty name or one with these characters could be misread, so the path contains the index of the child instead.
        if (target.Name.Length == 0 || target.Name.AsSpan().ContainsAny("/:[") || target.Name.Contains('.') && target.Name.Contains('('))
            return $"[{parent.ChildList.IndexOf(target)}]";
        var alike = ChildrenOf(parent)[target.Name];
        return alike.Skip(1).Any() ? $"{target.Name}[{alike.TakeWhile(other => !ReferenceEquals(other, target)).Count()}]" : target.Name;
    }

    private static (string Name, int Index) Parse(string part)
    {
        var bracket = part.EndsWith(']') ? part.LastIndexOf('[') : -1;
        return bracket >= 0 && int.TryParse(part.AsSpan(bracket + 1, part.Length - bracket - 2), out var index) ? (part[..bracket], index) : (part, 0);
    }

    private ILookup<string, SceneObject> ChildrenOf(SceneObject parent)
    {
        if (!children.TryGetValue(parent, out var lookup)) children[parent] = lookup = parent.Children.ToLookup(child => child.Name);
        return lookup;
    }
}
