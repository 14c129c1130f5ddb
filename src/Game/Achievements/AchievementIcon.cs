namespace Segno.Game;

/// <summary>A medal on the shelf, coloured once the player has won it.</summary>
public sealed class AchievementIcon : Component
{
    private Image image = null!;

    [Authored] public MedalType medalType;

    private bool IsWon => LevelAchievementController.Instance.GetMedalTaskState(medalType) == LevelAchTaskType.Complete;

    internal static AchievementIcon Make(SceneObject shelf, MedalType medal, float width, float size)
    {
        var face = shelf.AddBox(medal.ToString(), Color.Clear).Sized(width, Style.Touch);
        return face.SceneObject.Add<AchievementIcon>(icon =>
        {
            icon.medalType = medal;
            icon.image = face.SceneObject.AddMedal(size, medal);
            face.MakeButton(icon.OnButtonClicked);
            icon.initIcon();
        });
    }

    public void initIcon()
    {
        image.Material = IsWon ? null : new(Shaders.Grey);
        image.Color = Color.White.WithAlpha(IsWon ? 1 : 0.45f);
    }

    /// <summary>Highlights a medal that was just won until the page is opened again.</summary>
    public void UpdateIcon()
    {
        if (!IsWon) return;
        initIcon();
        image.Material = MedalTexts.Lit;
        image.Transform.LocalScale = new(1.6f);
        Tween.Scale(this, image.Transform, Vector3.One, Style.Slow).SetEase(Ease.OutBack).SetRealTime();
    }

    /// <summary>Shows the details of a medal that was won, or scrolls to the row of one that was not.</summary>
    public void OnButtonClicked()
    {
        MedalTexts.Report("ClickedMedalBtn", "ClickMedalPanelMedalBtn", medalType);
        if (IsWon) AchievementDesc.Open(medalType);
        else GameController.Instance.GetPanel<AchievementPanel>(GameState.MATCH).OrNull()?.goItem(medalType);
    }
}
