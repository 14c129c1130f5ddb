/*
 * Picks skies by list index through one SkyOverride, so a reset or disabling restores the sky from
 * before the first change.
 */
namespace Segno.Game;

/// <summary>Switches between several skies during a level.</summary>
[ForLevels]
public sealed class SkyboxIngameChanger : Component
{
    private readonly SkyOverride sky = new();

    [Authored] public List<Material> toChangeSkybox = [];

    [SceneCallable]
    public void ChangeSkybox(int id)
    {
        // An index outside the list keeps the current sky.
        if (id >= 0 && id < toChangeSkybox.Count) sky.Show(toChangeSkybox[id]);
    }

    [SceneCallable] public void ResetSkybox() => sky.TakeBack();

    protected override void OnDisable() => ResetSkybox();
}
