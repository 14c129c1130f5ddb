namespace Segno.Engine;

/// <summary>
/// Converts objects and components of a tree to paths and back. "Bridge/Door[2]" is the third child with the name Door on the object Bridge.
/// "Door:Gate" is the component Gate on the object Door.
/// </summary>
internal sealed class ScenePaths(SceneObject root)
{
    private readonly Dictionary<SceneObject, (int Count, ILookup<string, SceneObject> ByName)> children = [];

    /// <summary>
    /// Returns the path of an object or component; null if it is outside the tree. The component's name is left out if `type` is enough to find the
    /// component.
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

    /// <summary>Returns the component at the path. If the path names only an object, returns the object's first component of the given type.</summary>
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
        // Some names could be misread in a path, so the path contains the index of the child instead.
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
        if (children.TryGetValue(parent, out var known) && known.Count == parent.ChildList.Count) return known.ByName;
        var lookup = parent.Children.ToLookup(static child =>
        {
            LevelBudget.Spend();
            return child.Name;
        });
        children[parent] = (parent.ChildList.Count, lookup);
        return lookup;
    }
}
