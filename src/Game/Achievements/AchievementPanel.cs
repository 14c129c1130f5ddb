namespace Segno.Game;

/// <summary>The page of the medals: the medals at the top, and below them rows for the medals whose reward the player has not taken yet.</summary>
public sealed partial class AchievementPanel : UiAnimation
{
    private const string GuideKey = "isHaveShowMatchNewGuide";

    private AchievementIcon[] icons = [];
    private AchievementItem[] items = [];
    private ScrollView scrollRect = null!;

    /// <summary>The medal to scroll to when the panel starts; NONE scrolls nowhere.</summary>
    public MedalType goMedal;

    /// <summary>Whether the page of medals shows the medal. The jester's medal needs the jester's skin.</summary>
    internal static bool HasPlace(MedalType medal) => medal != MedalType.SkinClown || HasJester;

    private static bool HasJester => LineCustomizationController.Instance?.IsPermanentUnlocked(LineCustomizationNames.Jester) == true;

    public AchievementItem? GetItem(MedalType medal) => Array.Find(items, item => item.medalType == medal);

    public AchievementIcon? GetIcon(MedalType medal) => Array.Find(icons, icon => icon.medalType == medal);

    /// <summary>Scrolls to the row of a medal, or to the first row if there is no such medal.</summary>
    public void goItem(MedalType medal)
    {
        if ((GetItem(medal).OrNull() ?? items.FirstOrDefault()).OrNull() is { } item) scrollRect.ScrollTo(item.SceneObject.RectTransform);
    }

    /// <summary>Updates the page after the reward of a medal was taken.</summary>
    public void RefreshList(MedalType medal)
    {
        if (LevelAchievementController.Instance.GetMedalTaskState(medal) != LevelAchTaskType.Complete) return;
        GetItem(medal).OrNull()?.FadeOut();
        GetIcon(medal).OrNull()?.UpdateIcon();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        HideMedalOfSkin();
        Listen(OnHide, NewbieGuideController.Instance.ClearGuideObjects);
        if (!PlayerDataStore.Instance.GetBool(GuideKey, false)) StartGuide();
        MedalTexts.Report("UI show", "ShowMedalPanel");
        if (goMedal != MedalType.NONE) MethodInvoker.Instance.CallAfterFrames(GoToRequestedMedal, 10);
    }

    protected override void OnDestroyed()
    {
        NewbieGuideController.Instance.ClearGuideObjects();
        base.OnDestroyed();
    }

    // Hides the medal for the seven roads through the fair unless the player owns the jester's skin, because only runs in this skin count.
    private void HideMedalOfSkin()
    {
        if (HasJester) return;
        foreach (var part in (ReadOnlySpan<Component?>)[GetIcon(MedalType.SkinClown), GetItem(MedalType.SkinClown)])
            if (part != null) part.SceneObject.IsActive = false;
    }

    private void StartGuide()
    {
        if (items.Length == 0) return;
        PlayerDataStore.Instance.SetBool(GuideKey, true);
        NewbieGuideController.Instance.ForceStep(showcase, GuideEnum.Levle_Medal_Show);
        Listen(NewbieGuideController.OnRefreshGuideStatus,
            _ => NewbieGuideController.Instance.ForceStep(items[0].SceneObject, GuideEnum.Levle_MedalTask_Show));
    }

    private void GoToRequestedMedal(object[] args)
    {
        if (this != null) goItem(goMedal);
    }
}
