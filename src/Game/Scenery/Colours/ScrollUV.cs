namespace Segno.Game;

/// <summary>Lets the picture on its object run on, so many of its widths and heights a second.</summary>
[ForLevels]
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

    // Whole pictures look alike; left in, they would make the steps coarse after hours.
    private static float Offset(float speed) => (float)(speed * Clock.Time % 1);
}
