namespace Segno.Game;

/// <summary>A medal on the wall: grey and marked by a lock at first, coloured and shining once the player has taken its reward.</summary>
public sealed class AchievementIcon : Component
{
    /// <summary>Width and height of a medal's place on the wall, in units.</summary>
    internal const float Width = 212;
    internal const float Height = 248;

    private const float MedalSize = 184;
    private const float Raise = 26;
    private const float Thickness = 6;

    // The material for medals whose reward the player has not taken yet. It removes most of their colours.
    private static readonly Material Carved = MakeCarved();

    private static readonly Color Steel = new(0.78f, 0.82f, 0.92f);

    private Image image = null!;
    private Image edge = null!;
    private Image light = null!;
    private SceneObject padlock = null!;

    [Authored] public MedalType medalType;

    private bool IsWon => LevelAchievementController.Instance.GetMedalTaskState(medalType) == LevelAchTaskType.Complete;

    internal static AchievementIcon Make(SceneObject wall, MedalType medal)
    {
        var face = wall.AddBox(medal.ToString(), Color.Clear).Sized(Width, Height);
        return face.SceneObject.Add<AchievementIcon>(icon =>
        {
            icon.medalType = medal;
            icon.light = face.SceneObject.AddPicture("glow", 300, 300, Style.Crown.WithAlpha(0.5f)).At(UiKit.Middle, 0, Raise);
            face.SceneObject.AddPicture("glow", 184, 30, Color.Black.WithAlpha(0.7f)).At(UiKit.Middle, 0, Raise - MedalSize / 2);
            // A darker copy slightly below the medal looks like its edge.
            icon.edge = face.SceneObject.AddNode("Edge").AddMedal(MedalSize, medal).At(UiKit.Middle, 0, Raise - Thickness);
            icon.image = face.SceneObject.AddMedal(MedalSize, medal).At(UiKit.Middle, 0, Raise);
            icon.padlock = AddLock(face.SceneObject);
            face.MakeButton(icon.OnButtonClicked);
            icon.initIcon();
        });
    }

    public void initIcon()
    {
        image.Material = edge.Material = IsWon ? null : Carved;
        image.Color = IsWon ? Color.White : Steel;
        edge.Color = (image.Color * 0.45f).WithAlpha(1);
        padlock.IsActive = !IsWon;
        light.SceneObject.IsActive = IsWon;
    }

    private static Material MakeCarved()
    {
        var grey = new Material(Shaders.Grey);
        grey.SetFloat("_EffectAmount", 0.72f);
        return grey;
    }

    // Adds a lock on the front of the shelf.
    private static SceneObject AddLock(SceneObject face)
    {
        var badge = face.AddNode("Lock");
        badge.RectTransform.AnchoredPosition = new(0, -82);
        badge.AddIcon(Icon.Lock, 28, Style.Text);
        return badge;
    }

    /// <summary>Highlights the medal after its reward was taken.</summary>
    public void UpdateIcon()
    {
        if (!IsWon) return;
        initIcon();
        image.Material = MedalTexts.Lit;
        image.Transform.LocalScale = new(1.6f);
        Tween.Scale(this, image.Transform, Vector3.One, Style.Slow).SetEase(Ease.OutBack).SetRealTime();
    }

    /// <summary>Shows the details of the medal if its reward was taken; otherwise scrolls to the medal's row.</summary>
    public void OnButtonClicked()
    {
        MedalTexts.Report("ClickedMedalBtn", "ClickMedalPanelMedalBtn", medalType);
        if (IsWon) AchievementDesc.Open(medalType);
        else GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull()?.goItem(medalType);
    }
}
