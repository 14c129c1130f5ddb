using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Finds faults of the current screen that players would notice, such as texts without enough room or controls that cover each other.
/// </summary>
public sealed class ScreenCheck
{
    // Interface units of overlap or overflow that are too small to be noticed.
    private const float Tolerance = 6;

    // The smallest font size that is easy to read.
    private const int MinText = 24;

    // The largest share of a control that another control may cover. The middle of the control must stay free.
    private const float MaxCovered = 0.2f;

    // The least contrast between a text and its background. Large texts need less.
    private const float MinContrast = Style.MinContrast;
    private const float MinContrastOfLargeTexts = 3;
    private const float MinContrastWithShadow = 2.5f;

    // The opacity from which a background hides what lies behind the interface.
    private const float Opaque = 0.8f;

    // The opacity from which a text counts as completely visible. Fainter texts are fading or belong to disabled controls.
    private const float Clear = 0.7f;

    private const float Endless = 1e6f;

    private readonly Dictionary<SceneObject, int> order = [];
    private readonly List<Shown> boxes = [];
    private readonly List<(Text Text, Shown Place)> texts = [];
    private readonly List<Shown> controls = [];
    private readonly List<Paint> paints = [];
    private readonly List<(MeshRenderer Model, Canvas Canvas)> models = [];
    private readonly List<ScreenFault> faults = [];

    private ScreenCheck()
    {
        Canvas.ArrangeAll();
        foreach (var canvas in Canvas.Shown) Collect(canvas.SceneObject, canvas, Window, Window, 1);
    }

    private static Rect Window => new(0, 0, Screen.Width, Screen.Height);

    public static IReadOnlyList<ScreenFault> Run()
    {
        var check = new ScreenCheck();
        foreach (var (text, place) in check.texts) check.FindCover(text, place);
        // Ignore covered texts and controls, because they are not visible.
        check.texts.RemoveAll(entry => check.IsCovered(entry.Place));
        check.controls.RemoveAll(check.IsCovered);
        for (var i = 0; i < check.texts.Count; i++) check.CheckText(i);
        for (var i = 0; i < check.controls.Count; i++) check.CheckControl(i);
        foreach (var (text, place) in check.texts) check.CheckContrast(text, place);
        check.CheckLine();
        return check.faults;
    }

    /// <summary>Checks whether a panel can be used with the keys Enter and Esc, and returns the faults.</summary>
    public static IEnumerable<ScreenFault> RunKeys(SceneObject panel)
    {
        if (panel.Find<Button>() is not { CanReact: true }) yield break;
        if (InterfaceInput.Choice is not { } first || !first.IsBelow(panel)) yield return new(panel.Name, "marks nothing for Enter", "", 0);
        if (panel.Find<BackButton>(includeInactive: true) == null && panel.Find<BackKeyEvent>(includeInactive: true) == null)
            yield return new(panel.Name, "has no way back for Esc", "", 0);
    }

    // Collects the texts and controls in the order of drawing. `clip` is the visible area, and `room` is the area that they must not leave.
    private void Collect(SceneObject here, Canvas canvas, Rect clip, Rect room, float alpha)
    {
        if (here == null || !here.IsActiveInTree || here.Get<Canvas>() is { } other && other != canvas) return;
        if (here.Get<CanvasGroup>() is { IsEnabled: true } group) alpha *= group.Alpha;
        if (alpha < 0.1f) return;
        order.Add(here, order.Count);
        if (here.Transform is RectTransform rectangle)
        {
            var area = AreaOf(canvas, rectangle, rectangle.Rect);
            if (here.Get<Mask>() is { IsEnabled: true }) (clip, room) = (clip.And(area), room.And(area));
            if (here.Get<ScrollView>() is { IsHorizontal: true }) room = room with { X = -Endless / 2, Width = Endless };
            if (here.Get<ScrollView>() is { IsVertical: true }) room = room with { Y = -Endless / 2, Height = Endless };
            // The shadow of a text is a text, too.
            var isShadow = here.Name.EndsWith("_Shadow", StringComparison.Ordinal);
            if (!isShadow && here.Get<Text>() is { IsEnabled: true, Color.A: > 0.1f } text && !string.IsNullOrWhiteSpace(text.Content))
                texts.Add((text, new(here, AreaOf(canvas, rectangle, text.InkArea), clip, room)));
            if (here.Get<Image>() is { IsEnabled: true, Color.A: > 0.05f }) boxes.Add(new(here, area, clip, room));
            if (here.Get<Image>() is { IsEnabled: true } image && (image.Sprite is null || image.Sprite.Border != default))
                paints.Add(new(here, area.And(clip), area, [image.Color, image.Color], alpha));
            if (here.Get<Gradient>() is { IsEnabled: true } gradient)
                paints.Add(new(here, area.And(clip), area, [.. gradient.Colors.Select(color => color * gradient.Color)], alpha));
            if (here.Get<Control>() is { CanReact: true } and not ScrollBar) controls.Add(new(here, area, clip, room));
        }

        if (here.Get<MeshRenderer>() is { IsEnabled: true, Mesh: not null } model) models.Add((model, canvas));
        foreach (var child in here.Children) Collect(child, canvas, clip, room, alpha);
    }

    private bool IsCovered(Shown member)
    {
        var seen = member.Area.And(member.Clip);
        return seen.Width <= 1 || seen.Height <= 1
            || InterfaceInput.HitAt(seen.Center) is { } hit && hit != member.Object && !hit.IsBelow(member.Object)
                && order.GetValueOrDefault(hit) > order[member.Object];
    }

    // Finds a control or a model that hides a part of a visible text. A text that is hidden completely lies behind another panel.
    private void FindCover(Text text, Shown place)
    {
        const int steps = 12;
        var seen = place.Area.And(place.Clip);
        if (seen.Width <= 1 || seen.Height <= 1) return;
        Vector2[] points = [.. Enumerable.Range(0, 2 * steps).Select(step =>
            new Vector2(seen.X + seen.Width * (step / 2 + 0.5f) / steps, seen.Y + seen.Height * (step % 2 == 0 ? 0.3f : 0.7f)))];
        SceneObject?[] covers = [.. points.Select(point => InterfaceInput.HitAt(point) is { } hit && hit != place.Object && !hit.IsBelow(place.Object)
            && order.GetValueOrDefault(hit) > order[place.Object] ? hit : null)];
        if (!Array.Exists(covers, static cover => cover == null)) return;
        // An invisible control only takes the touches.
        if (Array.Find(covers, static cover => cover != null && cover.FindAbove<Control>() != null && cover.Get<Image>() is not { Color.A: < 0.05f }).OrNull() is { } control)
            Add(place.Object, "is hidden by a control", $"{text.Content} / {PathOf(control)}");
        if (points.Where((_, index) => covers[index] == null).Any(point => models.Exists(entry =>
                order[entry.Model.SceneObject] > order[place.Object] && IsDrawnAt(entry.Model, entry.Canvas, point))))
            Add(place.Object, "is hidden by a model", text.Content);
    }

    private static bool IsDrawnAt(MeshRenderer model, Canvas canvas, Vector2 point)
    {
        var (middle, reach) = (model.Bounds.Center, model.Bounds.Size / 2);
        var (low, high) = (Canvas.ToScreen(canvas, middle - reach), Canvas.ToScreen(canvas, middle + reach));
        if (point.X < low.X || point.Y < low.Y || point.X > high.X || point.Y > high.Y) return false;
        var mesh = model.Mesh;
        for (var i = 0; i + 2 < mesh.Triangles.Count; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            var (first, second, third) = (Side(a, b), Side(b, c), Side(c, a));
            if (first > 0 == second > 0 && second > 0 == third > 0) return true;
        }

        return false;

        Vector2 At(int corner) => Canvas.ToScreen(canvas, model.Transform.ToWorld(mesh.Vertices[mesh.Triangles[corner]]));
        float Side(Vector2 from, Vector2 to) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
    }

    private void CheckText(int index)
    {
        var (text, (here, ink, clip, room)) = texts[index];
        if (text.IsCut) Add(here, "loses lines", text.Content);
        if (text.FittedSize < Math.Min(MinText, text.FontSize)) Add(here, "shrinks to", text.Content, text.FittedSize);
        if (Beyond(ink, room) is > 0 and var cut) Add(here, "is cut by", text.Content, cut);
        else if (boxes.FindLast(box => box.Area.Contains(ink.Center) && here.IsBelow(box.Object)) is { } box && Beyond(ink, box.Area) is > 0 and var over)
            Add(here, "leaves its box by", text.Content, over);
        var seen = ink.And(clip);
        for (var i = 0; i < index; i++)
            // A text that is a child of another text may lie over its parent.
            if (texts[i] is var (other, place) && IsSeen(seen.And(place.Area).And(place.Clip)) && other.Content != text.Content && !here.IsBelow(other.SceneObject))
                Add(here, "lies over a text", $"{text.Content} / {other.Content}");
    }

    private void CheckControl(int index)
    {
        var (here, area, clip, room) = controls[index];
        if (Beyond(area, room) is > 0 and var cut) Add(here, "is cut by", "", cut);
        for (var i = 0; i < index; i++)
        {
            var (other, place, otherClip, _) = controls[i];
            var common = area.And(clip).And(place).And(otherClip);
            if (!here.IsBelow(other)
                && IsSeen(common)
                && (common.Contains(place.Center) || common.Width * common.Height > MaxCovered * place.Width * place.Height))
                Add(here, "lies over a control", PathOf(other));
        }
    }

    // Compares a text with the boxes and gradients behind it. Ignores texts in front of a level, because its colours change.
    private void CheckContrast(Text text, Shown place)
    {
        var (ground, cover) = (Color.Black, 0f);
        var middle = place.Area.Center;
        foreach (var paint in paints.Where(paint => order[paint.Object] < order[place.Object] && paint.Seen.Contains(middle)))
        {
            var color = paint.At(middle.Y);
            ground = Color.Lerp(ground, color.WithAlpha(1), color.A);
            cover += (1 - cover) * color.A;
        }

        var alpha = text.Color.A;
        for (var here = text.SceneObject; here != null; here = here.Parent) alpha *= here.Get<CanvasGroup>()?.Alpha ?? 1;
        if (cover < Opaque || alpha < Clear) return;
        var contrast = Contrast.Between(Color.Lerp(ground, text.Color.WithAlpha(1), alpha), ground);
        var isLarge = text.FittedSize >= (text.IsBold ? Style.Body : Style.Heading);
        if (contrast < (text.SceneObject.Get<TextShadow>() != null ? MinContrastWithShadow : isLarge ? MinContrastOfLargeTexts : MinContrast))
            Add(place.Object, "hardly differs from its background", $"{text.Content} {contrast:0.0}");
    }

    // Finds parts that cover the head of the line or the next corner, before a run and while the countdown after a pause is visible.
    private void CheckLine()
    {
        var game = GameController.Instance;
        if (game.CurrentState != GameState.LEVEL_PICK && game.GetPanel<PausePanel>(GameState.PAUSE).OrNull() is not { Timer.Alpha: > 0.5f }) return;
        if (Canvas.Shown.Find(static canvas => canvas.SceneObject.Transform is RectTransform).OrNull() is not { } canvas) return;
        var window = canvas.SceneObject.RectTransform;
        var path = RunView.FindPath(window, out var head);
        foreach (var (i, name) in new[] { (head, "covers the line"), (head + 1, "covers the next corner") })
        {
            if (i >= path.Length) continue;
            var point = (path[i] / window.Size + new Vector2(0.5f)) * new Vector2(Screen.Width, Screen.Height);
            if (boxes.Find(box => box.Area.Width < Screen.Width && box.Area.And(box.Clip).Contains(point)) is { } box) Add(box.Object, name, "");
        }
    }

    private void Add(SceneObject here, string what, string example, int amount = 0) => faults.Add(new(PathOf(here), what, example, amount));

    private static string PathOf(SceneObject here) => string.Join('/', here.Path.Split('/').TakeLast(3));

    private static bool IsSeen(Rect area) => Math.Min(area.Width, area.Height) > Tolerance * Canvas.UnitScale;

    // Returns the overflow in interface units; 0 if it is too small to be noticed.
    private static int Beyond(Rect inner, Rect outer)
    {
        var over = Math.Max(Math.Max(outer.X - inner.X, inner.Right - outer.Right), Math.Max(outer.Y - inner.Y, inner.Top - outer.Top)) / Canvas.UnitScale;
        return over > Tolerance ? (int)over : 0;
    }

    private static Rect AreaOf(Canvas canvas, RectTransform rectangle, Rect own)
    {
        var (a, b) = (Canvas.ToScreen(canvas, rectangle.ToWorld(new(own.Position, 0))), Canvas.ToScreen(canvas, rectangle.ToWorld(new(own.Right, own.Top, 0))));
        var (low, high) = (Vector2.Min(a, b), Vector2.Max(a, b));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    // A background in evenly spaced colours from the lower to the upper edge. `Seen` is the visible part of `Area`.
    private sealed record Paint(SceneObject Object, Rect Seen, Rect Area, Color[] Colors, float Alpha)
    {
        public Color At(float y)
        {
            var place = Math.Clamp((y - Area.Y) / Area.Height, 0, 1) * (Colors.Length - 1);
            var low = Math.Min((int)place, Colors.Length - 2);
            var color = Color.Lerp(Colors[low], Colors[low + 1], place - low);
            return color.WithAlpha(color.A * Alpha);
        }
    }

    private sealed record Shown(SceneObject Object, Rect Area, Rect Clip, Rect Room);
}

/// <summary>
/// A fault of an object. `Example` is the text or the other object involved, if any. `Amount` is the overflow in interface units or the font size, if known.
/// </summary>
public readonly record struct ScreenFault(string Place, string What, string Example, int Amount);
