namespace Segno.Game;

/// <summary>Shows how to steer the line. The line runs over a small course again and again, and a ring marks each tap.</summary>
public sealed class TurnDemo : Component
{
    private const float Speed = 360;
    private const float Rest = 0.7f;
    private const float RingSeconds = 0.5f;
    private const float PathWidth = 100;
    private const float LineWidth = 44;
    private const float Thickness = 26;

    // The corners of the course. The image is rotated by 45 degrees, so up points to the upper left and right to the upper right.
    private static readonly Vector2[] Corners = [new(-160, -260), new(-160, -40), new(60, -40), new(60, 180), new(240, 180)];
    private static readonly float Way = Enumerable.Range(1, Corners.Length - 1).Sum(static i => Vector2.Distance(Corners[i - 1], Corners[i]));

    private float time;

    [Authored] private List<RectTransform> line = [];
    [Authored] private Image ring = null!;

    internal static void Make(SceneObject parent)
    {
        var root = parent.AddNode("Demo");
        root.Transform.LocalEulerAngles = new(0, 0, 45);
        var look = Palette.Current;
        var side = new Vector2(-Thickness, -Thickness) / MathF.Sqrt(2);
        foreach (var (shift, color) in new[] { (side, look.Ground), (side / 2, look.Ground), (Vector2.Zero, Color.Lerp(look.Sky, look.Horizon, 0.45f)) })
            for (var i = 1; i < Corners.Length; i++) Lay(AddPart(root, color), Corners[i - 1] + shift, Corners[i] + shift, PathWidth);
        var ring = root.AddPicture("ring", 230, 230, look.Accent);
        root.Add<TurnDemo>(demo =>
        {
            demo.line = [.. Corners.Skip(1).Select(_ => AddPart(root, Style.Text))];
            demo.ring = ring;
        });
    }

    protected override void Update()
    {
        time = (time + Clock.RealFrameTime) % (Way / Speed + Rest);
        var left = Math.Min(time * Speed, Way);
        var sinceTap = RingSeconds;
        for (var i = 0; i < line.Count; i++)
        {
            var length = Vector2.Distance(Corners[i], Corners[i + 1]);
            line[i].SceneObject.IsActive = left > 0;
            if (left <= 0) continue;
            Lay(line[i], Corners[i], Vector2.Lerp(Corners[i], Corners[i + 1], Math.Min(left / length, 1)), LineWidth);
            if (i > 0 && left / Speed < RingSeconds)
            {
                sinceTap = left / Speed;
                ring.SceneObject.RectTransform.AnchoredPosition = Corners[i];
            }

            left -= length;
        }

        var share = sinceTap / RingSeconds;
        ring.Color = ring.Color.WithAlpha(1 - share);
        ring.Transform.LocalScale = new(0.5f + share);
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
