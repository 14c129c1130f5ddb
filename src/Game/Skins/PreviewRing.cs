namespace Segno.Game;

/// <summary>A ring that closes around the next corner of the line in the preview of a skin. The corner flashes when the line turns.</summary>
public sealed class PreviewRing : Component
{
    private const float Notice = 0.45f;
    private const float FlashSeconds = 0.4f;
    private const float OpenSize = 4;
    private const float ShutSize = 1.7f;
    private const float FlashSize = 5;

    // The offset from the centre of the head to just above the floor.
    private static readonly Vector3 Foot = new(0, -0.45f, 0);

    private LinePreviewCharacter line = null!;
    private SpriteRenderer ring = null!;
    private SpriteRenderer flash = null!;
    private float sinceTurn = FlashSeconds;

    public static PreviewRing Add(LinePreviewCharacter line) =>
        new SceneObject("Corner", line.SceneObject.Parent).Add<PreviewRing>(marks =>
        {
            marks.line = line;
            marks.ring = AddPicture(marks.SceneObject, "ring");
            marks.flash = AddPicture(marks.SceneObject, "glow");
        });

    protected override void Awake() => Listen(line.ChangedDirection, () =>
    {
        sinceTurn = 0;
        flash.Transform.Position = line.HeroObject.Transform.Position + Foot;
    });

    protected override void Update()
    {
        sinceTurn += Clock.FrameTime;
        Show(flash, FlashSize, Math.Max(1 - sinceTurn / FlashSeconds, 0));
        var share = line.TimeToTurn is { } left ? Math.Max(1 - left / Notice, 0) : 0;
        if (share > 0) ring.Transform.Position = line.NextCorner + Foot;
        Show(ring, Maths.Lerp(OpenSize, ShutSize, share), Math.Min(3 * share, 1));
    }

    private static SpriteRenderer AddPicture(SceneObject parent, string name)
    {
        var picture = new SceneObject(name, parent).Add<SpriteRenderer>(made => made.Sprite = Resources.Load<Sprite>($"pictures/{name}"));
        picture.Transform.LocalEulerAngles = new(90, 0, 0);
        picture.Color = Color.Clear;
        return picture;
    }

    private static void Show(SpriteRenderer picture, float size, float alpha)
    {
        // The file of the picture may be missing.
        if (picture.Sprite is not { } sprite) return;
        picture.Transform.LocalScale = new(size / sprite.Size.X * 100);
        picture.Color = Style.Accent.WithAlpha(alpha);
    }
}
