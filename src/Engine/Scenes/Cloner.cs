/*
 * Copies a tree in two passes. CopyShape first creates the objects and components and records in
 * `copies` which copy belongs to which source; CopyMembers then fills in the values. Thus a
 * reference to an object that comes later in the tree already finds its copy. Each call of Copy
 * uses a new Cloner, so the map covers one operation.
 */
using System.Collections;

namespace Segno.Engine;

/// <summary>
/// Copies objects with their children, components and authored values. References to an object inside the copied tree lead to its copy. Other
/// references stay the same.
/// </summary>
internal sealed class Cloner
{
    private readonly Dictionary<SceneEntity, SceneEntity> copies = [];

    public static SceneObject Copy(SceneObject source)
    {
        var cloner = new Cloner();
        var copy = cloner.CopyShape(source, null);
        cloner.CopyMembers(source, copy);
        return copy;
    }

    /// <summary>
    /// The map stays empty here, so references to entities are kept, even one to the source itself.
    /// The object is assigned before the values because property setters run during the copy and
    /// may use it.
    /// </summary>
    public static Component Copy(Component source, SceneObject target)
    {
        var copy = source.TypeInfo.Create();
        copy.SceneObject = target;
        new Cloner().CopyMembers(source, copy);
        return target.Adopt(copy);
    }

    private SceneObject CopyShape(SceneObject source, SceneObject? parent)
    {
        var copy = source.Transform is RectTransform ? SceneObject.Rect(source.Name, parent) : new SceneObject(source.Name, parent);
        copy.Tag = source.Tag;
        copy.Layer = source.Layer;
        copy.Template = source.Template;
        copy.IsActive = source.IsActive;
        copies[source] = copy;
        // The new object already has its transform, so the transform is only recorded here and the
        // loop below skips it.
        copies[source.Transform] = copy.Transform;
        foreach (var component in source.Components)
            if (component is not Engine.Transform && !component.IsGone)
                copies[component] = copy.Add(component.GetType());
        foreach (var child in source.Children)
            if (!child.IsGone)
                CopyShape(child, copy);
        return copy;
    }

    private void CopyMembers(SceneObject source, SceneObject copy)
    {
        // Components that were gone in the first pass have no entry and are left out.
        foreach (var component in source.Components)
            if (copies.TryGetValue(component, out var other)) CopyMembers(component, (Component)other);

        // Both passes must skip the same children, or the pairs would shift. If B of the children
        // A, B and C is gone, C belongs to the second copy.
        var children = copy.Children.GetEnumerator();
        foreach (var child in source.Children)
            if (!child.IsGone && children.MoveNext())
                CopyMembers(child, children.Current);
    }

    private void CopyMembers(Component source, Component copy)
    {
        foreach (var member in source.TypeInfo.Members)
        {
            // The copy keeps its own signal object, which takes over the content; Counterpart
            // translates components of the source tree into their copies.
            if (member.IsSignal) ((ISignal)member.Get(copy)!).TakeContent((ISignal)member.Get(source)!, Counterpart);
            else member.Set(copy, CopyValue(member.Get(source)));
        }
    }

    private Component Counterpart(Component component) => copies.TryGetValue(component, out var copy) ? (Component)copy : component;

    private object? CopyValue(object? value)
    {
        // Nested values pass through here too: a list of three numbers spends four times, once for
        // itself and once for each item.
        LevelBudget.Spend();
        switch (value)
        {
            // A struct is returned whole, so references inside it are not redirected to copies.
            case null or string or ValueType:
                return value;
            case SceneEntity entity:
                return copies.TryGetValue(entity, out var copy) ? copy : entity;
            case Array array:
                // If only A of the items A and B is inside the copied tree, the new array holds
                // the copy of A and B itself.
                var newArray = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++) newArray.SetValue(CopyValue(array.GetValue(i)), i);
                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) newList.Add(CopyValue(item));
                return newList;
        }

        // An object whose type has no record description is shared between source and copy.
        if (RecordType.Of(value.GetType()) is not { } record) return value;
        var newRecord = record.Create();
        foreach (var member in record.Members)
        {
            if (member.IsSignal) ((ISignal)member.Get(newRecord)!).TakeContent((ISignal)member.Get(value)!, Counterpart);
            else member.Set(newRecord, CopyValue(member.Get(value)));
        }

        return newRecord;
    }
}
