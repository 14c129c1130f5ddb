using System.Globalization;
using System.Numerics;
using System.Text;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Finds active objects by name, path or text. Interface units are counted from the upper left corner of the page.</summary>
internal static class ScreenFinder
{
    private const string CloneMark = "(Clone)";

    /// <summary>
    /// Returns the active objects that match `wanted`. A path may omit parents. If no name matches, the texts of labels are searched.
    /// </summary>
    /// <param name="inInterface">Whether to search only the interface, because objects in the world may have the same name.</param>
    public static List<SceneObject> FindAll(string wanted, bool inInterface = false)
    {
        var path = wanted.Split('/');
        var found = new List<SceneObject>();
        Collect(member => (!inInterface || member.Transform is RectTransform) && Fits(member, path));
        if (found.Count == 0)
            Collect(member => member.Get<Text>() is { } text && text.Content.Trim().Equals(wanted, StringComparison.CurrentCultureIgnoreCase));
        return found;

        void Collect(Predicate<SceneObject> fits)
        {
            foreach (var scene in World.Scenes)
                foreach (var root in scene.RootList) Search(root);

            void Search(SceneObject here)
            {
                if (here == null || !here.IsActiveInTree) return;
                if (fits(here)) found.Add(here);
                foreach (var child in here.Children) Search(child);
            }
        }
    }

    /// <summary>Returns what prevents a touch on the middle of the object; null if nothing does.</summary>
    public static string? ObstacleOf(SceneObject target)
    {
        if (target.Transform is not RectTransform rectangle) return "is no part of the interface";
        var place = rectangle.ScreenCenter;
        if (place.X < 0 || place.Y < 0 || place.X >= Screen.Width || place.Y >= Screen.Height) return "lies outside the window";
        if (InterfaceInput.IsLocked) return "waits: the interface is locked";
        if (target.FindAbove<Control>() is { CanReact: false }) return "is greyed out";
        var hit = InterfaceInput.HitAt(place);
        if (hit == null) return "takes no touches";
        if (PressGuard.Holds(hit)) return "waits: a window in front of it has just closed";
        return hit == target || hit.IsBelow(target) || target.IsBelow(hit) ? null : $"is covered by {hit.Path}";
    }

    /// <summary>
    /// Whether any part of the object may be visible. Objects outside the window or in a completely transparent group are not. For an object in the
    /// world, only its centre is checked.
    /// </summary>
    public static bool IsShown(SceneObject target)
    {
        for (var here = target; here != null; here = here.Parent)
            if (here.Get<CanvasGroup>() is { IsEnabled: true, Alpha: <= 0 }) return false;
        if (target.Transform is not RectTransform rectangle)
            return Camera.Main?.WorldToViewport(target.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
        // One pixel less on each side, because an object that only touches the edge of the window is outside.
        var (place, reach) = (rectangle.ScreenCenter, rectangle.Size * Canvas.UnitScale / 2 - Vector2.One);
        return place.X + reach.X > 0 && place.Y + reach.Y > 0 && place.X - reach.X < Screen.Width && place.Y - reach.Y < Screen.Height;
    }

    public static Vector2 ToPixels(Vector2 units) =>
        new Vector2(Screen.Width, Screen.Height) / 2 + new Vector2(units.X - Canvas.Reference.X / 2, Canvas.Reference.Y / 2 - units.Y) * Canvas.UnitScale;

    public static Vector2 ToUnits(Vector2 pixels)
    {
        var way = (pixels - new Vector2(Screen.Width, Screen.Height) / 2) / Canvas.UnitScale;
        return new(way.X + Canvas.Reference.X / 2, Canvas.Reference.Y / 2 - way.Y);
    }

    /// <summary>Returns one line for `root` and for each active object below it, with its position, its components and its text.</summary>
    public static string Describe(SceneObject root)
    {
        var lines = new StringBuilder();
        Add(root, 0);
        return lines.ToString();

        void Add(SceneObject here, int depth)
        {
            if (here == null || !here.IsActiveInTree) return;
            lines.Append(' ', depth * 2).Append(here.Name);
            if (here.Transform is RectTransform rectangle)
            {
                var (middle, size) = (ToUnits(rectangle.ScreenCenter), rectangle.Size);
                lines.Append(CultureInfo.InvariantCulture, $"  {middle.X:0},{middle.Y:0} {size.X:0}x{size.Y:0}");
            }
            else
            {
                var place = here.Transform.Position;
                lines.Append(CultureInfo.InvariantCulture, $"  ({place.X:0.##}, {place.Y:0.##}, {place.Z:0.##})");
            }

            foreach (var component in here.Components)
                if (component is not Engine.Transform) lines.Append(component.IsEnabled ? "  " : "  -").Append(component.GetType().Name);
            if (here.Get<Text>() is { } text) lines.Append("  \"").Append(text.Content.ReplaceLineEndings(" ")).Append('"');
            if (here.Transform is RectTransform && !IsShown(here)) lines.Append("  unseen");
            lines.AppendLine();
            foreach (var child in here.Children) Add(child, depth + 1);
        }
    }

    private static bool Fits(SceneObject member, ReadOnlySpan<string> path)
    {
        if (!NameFits(member, path[^1])) return false;
        path = path[..^1];
        for (var above = member.Parent; above != null && !path.IsEmpty; above = above.Parent)
            if (NameFits(above, path[^1])) path = path[..^1];
        return path.IsEmpty;
    }

    private static bool NameFits(SceneObject member, string name) =>
        member.Name == name || member.Name.EndsWith(CloneMark, StringComparison.Ordinal)
            && member.Name.AsSpan(0, member.Name.IndexOf(CloneMark, StringComparison.Ordinal)).SequenceEqual(name);
}
