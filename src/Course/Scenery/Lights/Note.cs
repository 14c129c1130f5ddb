namespace Segno.Game;

/// <summary>A musical note on the course that lights up at its trigger time in the song.</summary>
public sealed class Note : TimeAnimator
{
    private const float GroundHeight = 0.05f;

    [Authored] public MeshRenderer? _renderer;

    /// <summary>Particles that appear when the note lights up.</summary>
    [Authored] public ParticleSystem? ps;
    [Authored] public ParticleSystem? groundLight;

    [Authored] public Color disabledColor;
    [Authored] public Color enabledColor = Color.White;
    [Authored] public Material? disabledMat;
    [Authored] public Material? enabledMat;

    public void Play()
    {
        Wear(enabledMat, enabledColor);
        ps.OrNull()?.Play();
        groundLight.OrNull()?.Play();
    }

    public void Reset()
    {
        Wear(disabledMat, disabledColor);
        ps.OrNull()?.Stop(clear: true);
        groundLight.OrNull()?.Stop(clear: true);
    }

    protected override void Start()
    {
        Listen(OnTriggered, Play);
        Listen(OnReseted, Reset);
        if (ps != null) (ps.StartColor, ps.StartColorTo) = (enabledColor, enabledColor);
        if (groundLight != null)
        {
            (groundLight.StartColor, groundLight.StartColorTo) = (enabledColor, enabledColor);
            groundLight.Transform.Position = groundLight.Transform.Position with { Y = GroundHeight };
        }

        Reset();
        base.Start();
    }

    // Gives the note a material and a colour. Many notes share two materials, so the colour is set on the renderer.
    private void Wear(Material? material, Color color)
    {
        if (_renderer == null) return;
        if (material is not null) _renderer.SharedMaterial = material;
        _renderer.OwnColor = color;
    }
}
