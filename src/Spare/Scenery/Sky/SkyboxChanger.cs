/*
 * Takes the value of the drop-down on the same object as an index into `Skyboxes`, so both need
 * the same order; an index without a material changes nothing.
 */
namespace Segno.Game;

/// <summary>Shows the sky that is selected in a drop-down list.</summary>
[ForLevels]
public sealed class SkyboxChanger : Component
{
    private DropDown? dropdown;

    [Authored] public Material[] Skyboxes = [];

    [SceneCallable]
    public void ChangeSkybox()
    {
        if (dropdown == null || dropdown.Value < 0 || dropdown.Value >= Skyboxes.Length) return;
        SceneLook.Sky = Skyboxes[dropdown.Value];
        SceneLook.Sky.SetFloat("_Rotation", 0);
    }

    protected override void Awake() => dropdown = SceneObject.Get<DropDown>();
}
