namespace Segno.Game;

/// <summary>A named place on a screen that another area fills from a file of its own, with a template of the same name.</summary>
public static class Holder
{
    /// <summary>Empty until there is a template such as <c>[Template("Menu/Chest")]</c>; its root may
    /// be switched off, and stands in the middle of the place.</summary>
    public static SceneObject AddHolder(this SceneObject parent, string path)
    {
        var place = parent.AddNode(path[(path.LastIndexOf('/') + 1)..]);
        if (World.HasTemplate(path)) World.Build(path)!.SetParent(place, keepWorldPose: false);
        return place;
    }

    public static bool IsFilled(this SceneObject holder) => holder.Children.Count > 0;
}
