namespace Segno.Game;

/// <summary>Fades the mesh on its object from one colour to another.</summary>
[ForLevels]
public sealed class ColorChanger : Component
{
    private MeshRenderer? meshRenderer;
    private float progress;
    private bool isChanging;

    [Authored] public float duration;
    [Authored] public Color colorTo;

    /// <summary>The material with the initial colour.</summary>
    [Authored] public Material defaultColor = null!;

    /// <summary>An object that appears when the change starts.</summary>
    [Authored] public SceneObject? leafs;

    [SceneCallable]
    public void StartRender()
    {
        if (leafs != null) leafs.IsActive = true;
        isChanging = true;
        progress = 0;
    }

    [SceneCallable]
    public void ResetColor()
    {
        isChanging = false;
        progress = 0;
        SetColor(defaultColor.Color);
        if (leafs != null) leafs.IsActive = false;
    }

    protected override void Start()
    {
        meshRenderer = SceneObject.Get<MeshRenderer>();
        // Do not stop a change that has already started.
        if (isChanging) SetColor(defaultColor.Color);
        else ResetColor();
    }

    protected override void Update()
    {
        if (!isChanging) return;
        SetColor(Color.Lerp(defaultColor.Color, colorTo, progress));
        if (progress < 1) progress += Maths.SafeRatio(Clock.FrameTime, duration);
    }

    protected override void OnDisable()
    {
        isChanging = false;
        SetColor(defaultColor.Color);
    }

    private void SetColor(Color color)
    {
        if (meshRenderer != null) meshRenderer.Material.Color = color;
    }
}
