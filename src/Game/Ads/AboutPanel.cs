namespace Segno.Game;

/// <summary>Tells about the game; one edition does without the button for ads.</summary>
public sealed class AboutPanel : Component
{
    [Authored] public SceneObject? AdButton { get; set; }

    protected override void Start()
    {
        if (AdButton != null && AdsPlaybackController.Instance.IsChannelCn()) AdButton.IsActive = false;
    }
}
