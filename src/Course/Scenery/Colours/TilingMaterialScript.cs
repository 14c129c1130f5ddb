namespace Segno.Game;

/// <summary>Scrolls the texture of an image, sprite or mesh endlessly. Other objects with the same material do not change.</summary>
[ForLevels]
public sealed class TilingMaterialScript : Component
{
    private Material? material;
    private Vector2 scrollSpeed;
    private bool isScrolling;

    [Authored] public bool startOnEnable;

    /// <summary>Whether each start reverses the speed at random, separately for each axis.</summary>
    [Authored] public bool randomDirection;

    /// <summary>Speed in texture sizes a second.</summary>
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
