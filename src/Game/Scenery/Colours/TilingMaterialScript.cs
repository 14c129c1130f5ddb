namespace Segno.Game;

/// <summary>Lets the picture of an image, sprite or mesh run on for ever, and no other thing that has the same material.</summary>
[ForLevels]
public sealed class TilingMaterialScript : Component
{
    private Material? material;
    private Vector2 scrollSpeed;
    private bool isScrolling;

    [Authored] public bool startOnEnable;

    /// <summary>Each start mirrors the speed or not, each axis by itself.</summary>
    [Authored] public bool randomDirection;

    /// <summary>Pictures a second.</summary>
    [Authored] public Vector2 speed;

    [SceneCallable] public void StartAnim() => StartAnim(speed);

    public void StartAnim(Vector2 speed)
    {
        if (randomDirection) speed *= new Vector2(Chance.Range(0, 2) * 2 - 1, Chance.Range(0, 2) * 2 - 1);
        (scrollSpeed, isScrolling) = (speed, true);
    }

    [SceneCallable] public void StopAnim() => isScrolling = false;

    protected override void Awake()
    {
        if (SceneObject.Get<Image>() is { } image) material = image.Material = image.Material?.Copy() ?? new(Shaders.Interface);
        else if (SceneObject.Get<SpriteRenderer>() is { } sprite) material = sprite.Material;
        else if (SceneObject.Get<MeshRenderer>() is { } mesh) material = mesh.Material;
    }

    protected override void OnEnable()
    {
        if (startOnEnable) StartAnim(speed);
    }

    protected override void Update()
    {
        if (isScrolling && material is not null) material.TextureOffset += scrollSpeed * Clock.SmoothFrameTime;
    }

    protected override void OnDisable()
    {
        if (startOnEnable) isScrolling = false;
    }

    protected override void OnDestroy()
    {
        isScrolling = false;
        if (material is not null) material.TextureOffset = default;
    }
}
