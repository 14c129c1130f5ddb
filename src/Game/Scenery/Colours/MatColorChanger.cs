/*
 * Flashes a material's glow or the mesh of its own object for 0.15 seconds, each by a coroutine
 * that switches on, waits and switches back. Start must run first: it reads the glow to return to
 * and finds the mesh.
 */
namespace Segno.Game;

/// <summary>Lets a material glow up, or a mesh appear, for a moment.</summary>
[ForLevels]
public sealed class MatColorChanger : Component
{
    private const string Glow = "_EmissionColor";
    private const float FlashTime = 0.15f;

    /// <summary>
    /// Read once in Start, not at each flash, so a flash begun during another still returns to the
    /// first glow. Null without a material.
    /// </summary>
    private Color? savedColor;
    private MeshRenderer? meshRenderer;

    [Authored] public Material? matToChange;
    [Authored] public Color toColor;

    /// <summary>The mesh is hidden again when this goes.</summary>
    [Authored] public bool animateMesh;

    [SceneCallable] public void ChangeColor() => Run(FlashColor());

    [SceneCallable]
    public void FlashObject()
    {
        if (meshRenderer != null) Run(FlashMesh());
    }

    protected override void Start()
    {
        savedColor = matToChange?.GetColor(Glow);
        meshRenderer = SceneObject.Get<MeshRenderer>();
    }

    // A flash ends with the object.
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
        // Checked again because the renderer can be destroyed during the wait.
        if (meshRenderer != null) meshRenderer.IsEnabled = false;
    }

    private void RestoreColor()
    {
        if (savedColor is { } color) matToChange?.SetColor(Glow, color);
    }
}
