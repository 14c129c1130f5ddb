namespace Segno.Game;

/// <summary>Scrolls the texture on its object. The speed is in texture widths and heights a second.</summary>
[ForLevels]
[IgnoredMembers("Main")]
public sealed class ScrollUV : Component
{
    private Renderer? own;

    [Authored] public float scrollSpeed_X = 0.5f;
    [Authored] public float scrollSpeed_Y = 0.5f;

    protected override void Awake() => own = SceneObject.Get<Renderer>();

    protected override void Update()
    {
        if (own != null) own.Material.TextureOffset = new(Offset(scrollSpeed_X), Offset(scrollSpeed_Y));
    }

    // Returns only the fraction of the offset. A large offset would lose precision, and the movement would stutter.
    private static float Offset(float speed) => (float)(speed * Clock.Time % 1);
}
