namespace Segno.Game;

/// <summary>Shows its meshes if the screen is wider than high. This is checked once, shortly after the start.</summary>
[ForLevels]
public sealed class WidescreenCheckEnabler : Component
{
    private const float SettleTime = 0.2f;

    private List<MeshRenderer> renderers = [];

    protected override void Start()
    {
        renderers = SceneObject.FindAll<MeshRenderer>();
        Run(Check());
    }

    private IEnumerator Check()
    {
        yield return Wait.Seconds(SettleTime);
        if (Screen.Height < Screen.Width) renderers.SwitchAll(true);
    }
}
