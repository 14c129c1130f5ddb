namespace Segno.Game;

/// <summary>Lets a material glow, or a mesh appear, for a moment.</summary>
[ForLevels]
public sealed class MatColorChanger : Component
{
    private const string Glow = "_EmissionColor";
    private const float FlashTime = 0.15f;

    // The original colour; null until it has been saved.
    private Color? savedColor;
    private MeshRenderer? meshRenderer;

    [Authored] public Material? matToChange;
    [Authored] public Color toColor;

    /// <summary>Whether the mesh is hidden when the component is destroyed.</summary>
    [Authored] public bool animateMesh;

    /// <summary>Whether the material's original colour is saved at the start. Otherwise it is saved before the first flash.</summary>
    [Authored] public bool animateMat = true;

    [SceneCallable]
    public void ChangeColor()
    {
        SaveColor();
        Run(FlashColor());
    }

    [SceneCallable]
    public void FlashObject()
    {
        if (meshRenderer != null) Run(FlashMesh());
    }

    protected override void Start()
    {
        if (animateMat) SaveColor();
        meshRenderer = SceneObject.Get<MeshRenderer>();
    }

    // Deactivating the object ends the flash, so restore the colour.
    protected override void OnDisable() => RestoreColor();

    protected override void OnDestroy()
    {
        if (meshRenderer != null && animateMesh) meshRenderer.IsEnabled = false;
    }

    private IEnumerator FlashColor()
    {
        matToChange?.SetColor(Glow, toColor);
        yield return Wait.Seconds(FlashTime);
        RestoreColor();
    }

    private IEnumerator FlashMesh()
    {
        meshRenderer!.IsEnabled = true;
        yield return Wait.Seconds(FlashTime);
        if (meshRenderer != null) meshRenderer.IsEnabled = false;
    }

    private void SaveColor() => savedColor ??= matToChange?.GetColor(Glow);

    private void RestoreColor()
    {
        if (savedColor is { } color) matToChange?.SetColor(Glow, color);
    }
}
