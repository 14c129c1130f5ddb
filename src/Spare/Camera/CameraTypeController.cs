namespace Segno.Game;

/// <summary>A drop-down list that chooses whether animations or the follower move the camera rig.</summary>
public sealed class CameraTypeController : Component
{
    private DropDown? dropdown;

    [Authored] private SceneObject? camFollower = null;

    protected override void Start()
    {
        dropdown = SceneObject.Get<DropDown>();
        if (dropdown == null) return;
        Listen(dropdown.ValueChanged, _ => ApplyCameraType());
        ApplyCameraType();
    }

    private void ApplyCameraType()
    {
        var follows = dropdown!.Value != 0;
        CameraHolder.UsePosAnimation = !follows;
        if (camFollower != null) camFollower.IsActive = follows;
    }
}
