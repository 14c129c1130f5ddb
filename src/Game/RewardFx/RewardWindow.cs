namespace Segno.Game;

/// <summary>Shows a reward over the page where the player got it: a picture or model of the reward, and its name or amount.</summary>
public sealed class RewardWindow
{
    private const float PictureScale = 2.2f;

    // The scale of skins and hats, which are larger than other pictures of rewards.
    private const float LookScale = 0.9f;

    private readonly Card card;
    private readonly Image icon;
    private readonly SceneObject picture;
    private readonly Text text;

    public RewardWindow(SceneObject screen, string heading = "A present for you")
    {
        card = Card.Over(screen, "RewardWindow", heading);
        icon = card.AddPicture(Icon.Star, Style.Accent);
        picture = RewardSlot.Add(icon.SceneObject.Parent!);
        text = card.AddText("", color: Style.Text);
        card.AddOk(Hide);
        Hide();
    }

    /// <summary>Adds a second button to the window, for example to put on a hat that the player got.</summary>
    public SceneObject AddWay(string text, Action clicked) => card.AddQuiet(text, clicked).SceneObject;

    public void Show(Icon thing, string name)
    {
        icon.Sprite = UiKit.Picture(thing);
        Show(name, hasModel: false);
    }

    /// <summary>Shows a reward. `path` is the path of the template with its picture; `isLook` is true for skins and hats.</summary>
    public void Show(string path, string name, bool isLook = false)
    {
        picture.Transform.LocalScale = new(isLook ? LookScale : PictureScale);
        RewardSlot.Load(picture, path);
        Show(name, hasModel: true);
    }

    private void Show(string name, bool hasModel)
    {
        (picture.IsActive, icon.SceneObject.IsActive) = (hasModel, !hasModel);
        text.Content = name;
        card.Layer.IsActive = true;
        UiSounds.Play(UiSound.Reward);
    }

    private void Hide() => card.Layer.IsActive = false;
}
