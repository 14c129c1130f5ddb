namespace Segno.Game;

/// <summary>Shows the view of a camera as if through water. Uses the camera on its own object, or the main camera if there is none.</summary>
[ForLevels]
public sealed class UnderwaterEffect : Component
{
    private const float Sway = 0.3f;

    // Factor for the camera's resolution. A lower resolution is enough, because the water blurs the image.
    private const float Resolution = 0.7f;

    private Camera? lens;

    // The materials of the effect: one for the horizontal and one for the vertical direction.
    private Material[] passes = [];

    [Authored] public float m_UnderwaterColorFade = 0.125f;

    /// <summary>The shader of the effect; if empty, the image does not change.</summary>
    [Authored] public string m_UnderwaterShader = "";
    [Authored] public Color m_BlendColor = new(0.086f, 0.216f, 0.714f);

    protected override void OnEnable()
    {
        if (m_UnderwaterShader.Length == 0) return;
        if (passes.Length == 0)
        {
            passes = [new(m_UnderwaterShader), new(m_UnderwaterShader)];
            passes[0].SetVector("offsets", new(Sway, 0, 0, 0));
            passes[1].SetVector("offsets", new(0, Sway, 0, 0));
        }

        lens = SceneObject.Get<Camera>().OrNull() ?? GameUtils.GetMainCamera();
        if (lens == null) return;
        Fill();
        lens.Effects.AddRange(passes);
        lens.Resolution = Resolution;
    }

    protected override void LateUpdate() => Fill();

    protected override void OnDisable()
    {
        if (lens != null)
        {
            lens.Effects.RemoveAll(passes.Contains);
            lens.Resolution = 1;
        }

        lens = null;
    }

    private void Fill()
    {
        foreach (var pass in passes)
        {
            pass.SetColor("_DepthColor", m_BlendColor);
            pass.SetFloat("_UnderwaterColorFade", m_UnderwaterColorFade);
        }
    }
}
