namespace Segno.Game;

/// <summary>
/// Shows how to steer the line. The line runs over a small course again and again. A ring closes around each corner, which flashes at the turn.
/// </summary>
public sealed class TurnDemo : Component
{
    private const float Speed = 360;
    private const float Rest = 0.7f;
    private const float FlashSeconds = 0.45f;

    // The ring appears this many seconds before a turn.
    private const float Notice = 0.55f;
    private const float OpenSize = 2.2f;
    private const float ShutSize = 0.7f;
    private const float PathWidth = 100;
    private const float LineWidth = 44;
    private const float Thickness = 26;

    // The corners of the course. The image is rotated by 45 degrees: by default, up points to the upper left and right to the upper right.
    private static readonly Vector2[] Corners = [new(-160, -260), new(-160, -40), new(60, -40), new(60, 180), new(240, 180)];
    private static readonly float Way = Enumerable.Range(1, Corners.Length - 1).Sum(static i => Vector2.Distance(Corners[i - 1], Corners[i]));

    private float time;

    [Authored] private List<RectTransform> line = [];
    [Authored] private Image ring = null!;
    [Authored] private Image flash = null!;

    /// <param name="parent">The demo is centred on this object.</param>
    /// <param name="runsAcross">Whether the course runs from left to right instead of upwards.</param>
    internal static void Make(SceneObject parent, bool runsAcross = false)
    {
        var root = parent.AddNode("Demo");
        root.Transform.LocalEulerAngles = new(0, 0, runsAcross ? -45 : 45);
        var look = Palette.Current;
        var side = new Vector2(runsAcross ? Thickness : -Thickness, -Thickness) / MathF.Sqrt(2);
        foreach (var (shift, color) in new[] { (side, look.Ground), (side / 2, look.Ground), (Vector2.Zero, Color.Lerp(look.Sky, look.Horizon, 0.45f)) })
            for (var i = 1; i < Corners.Length; i++) Lay(AddPart(root, color), Corners[i - 1] + shift, Corners[i] + shift, PathWidth);
        foreach (var corner in Corners[1..^1]) root.AddPicture("round", 76, 76, look.Accent.WithAlpha(0.6f)).At(UiKit.Middle, corner.X, corner.Y);
        var flash = root.AddPicture("glow", 420, 420, look.Accent);
        var ring = root.AddPicture("ring", 200, 200, look.Accent);
        root.Add<TurnDemo>(demo =>
        {
            demo.line = [.. Corners.Skip(1).Select(_ => AddPart(root, Style.Text))];
            (demo.ring, demo.flash) = (ring, flash);
        });
    }

    protected override void Update()
    {
        time = (time + Clock.RealFrameTime) % (Way / Speed + Rest);
        var left = Math.Min(time * Speed, Way);
        var (sinceTurn, untilTurn) = (FlashSeconds, Notice);
        for (var i = 0; i < line.Count; i++)
        {
            var length = Vector2.Distance(Corners[i], Corners[i + 1]);
            line[i].SceneObject.IsActive = left > 0;
            if (left <= 0) continue;
            Lay(line[i], Corners[i], Vector2.Lerp(Corners[i], Corners[i + 1], Math.Min(left / length, 1)), LineWidth);
            if (i > 0)
            {
                sinceTurn = left / Speed;
                flash.SceneObject.RectTransform.AnchoredPosition = Corners[i];
            }

            left -= length;
            // The line does not turn at the end of the course.
            if (left > 0 || i == line.Count - 1) continue;
            untilTurn = -left / Speed;
            ring.SceneObject.RectTransform.AnchoredPosition = Corners[i + 1];
        }

        flash.Color = flash.Color.WithAlpha(Math.Max(1 - sinceTurn / FlashSeconds, 0));
        var share = Math.Max(1 - untilTurn / Notice, 0);
        ring.Color = ring.Color.WithAlpha(Math.Min(3 * share, 1));
        ring.Transform.LocalScale = new(Maths.Lerp(OpenSize, ShutSize, share));
    }

    private static RectTransform AddPart(SceneObject parent, Color color)
    {
        var part = parent.AddBox("Part", color);
        part.TakesTouches = false;
        return part.SceneObject.RectTransform;
    }

    private static void Lay(RectTransform part, Vector2 from, Vector2 to, float width) =>
        part.Place(UiKit.Middle, (from + to) / 2, Vector2.Abs(to - from) + new Vector2(width));
}
