namespace Segno.Game;

/// <summary>The page of the anniversary event: a list of its six stages, and above the list a star for each piece of the event's picture.</summary>
public sealed partial class Ann3rdPanel : UiAnimation
{
    private const int LoadingFrames = 30;

    private bool isLoading;

    private static AnniversaryEventController Event => AnniversaryEventController.Instance;

    // The first incomplete stage, or the last one if all are complete.
    private static int CurrentStage => Enumerable.Range(1, AnniversaryEventController.Stages)
        .FirstOrDefault(static stage => Event.GetStageProgress(stage) < AnniversaryEventController.Tasks, AnniversaryEventController.Stages);

    public void OnButtonBack() => GameController.Instance.Back();

    [SceneCallable] public void OnButtonLookHat() => GameController.Instance.ChangeState(GameState.Ornament_Panel);

    [SceneCallable] public void OnButtonBuyLevel() => Event.ClaimLevel();

    /// <summary>Shows the collected pieces of the picture. Shows the button for the event's song while the player can take the song.</summary>
    public void freshFragmentState()
    {
        for (var i = 0; i < fragment.Length; i++)
            fragment[i].Color = Event.IsItemReceived((i + 1) * 100 + AnniversaryEventController.Fragment) ? Style.Accent : Unlit;
        levelButton.IsActive = Event.CountCompletedStages() == AnniversaryEventController.Stages
            && !LevelUnlockController.Instance.IsUnlockedPermanently(LevelInAppName.ThirdAnniversary);
    }

    /// <summary>Shows the reward that was just taken.</summary>
    public void showRewardWindow(Icon icon, string text, AnniversaryRewardSlot slot = default)
    {
        hatButton.IsActive = slot.reward == AnniReward.Ornament;
        if (PictureOf(slot) is { Length: > 0 } picture) rewardWindow.Show(picture, text, IsLook(slot));
        else rewardWindow.Show(icon, text);
    }

    /// <summary>Returns the path of the picture of a present; empty if an icon represents the present.</summary>
    internal static string PictureOf(AnniversaryRewardSlot slot) => slot.reward switch
    {
        AnniReward.Ornament => HatSelectionModel.Instance.GetHatThumbNoBgPath((HatType)slot.count),
        AnniReward.Line => LineCustomizationController.Instance?.GetLineParams((LineCustomizationNames)slot.count).OrNull()?.ThumbnailPath ?? "",
        AnniReward.None or AnniReward.Audio => "",
        _ => Rewards.PictureOf(Rewards.KindOf(slot.reward)),
    };

    /// <summary>Returns whether a present is a skin or a hat, whose pictures are larger than others.</summary>
    internal static bool IsLook(AnniversaryRewardSlot slot) => slot.reward is AnniReward.Ornament or AnniReward.Line;

    /// <summary>Plays a clip and pauses the menu's song. If the same clip is already playing, only stops the clip.</summary>
    public void PlayAudio(SoundClip clip)
    {
        var isPlaying = music.IsPlaying && ReferenceEquals(music.Clip, clip);
        stopPlayAudio();
        if (isPlaying) return;
        music.Clip = clip;
        music.Play();
        LevelsButtonsController.FocusedLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.Pause();
    }

    public void stopPlayAudio() => music.Stop();

    /// <summary>Scrolls the list to the top of a stage.</summary>
    public void goItem(int stage)
    {
        // Read the position first, because that updates the layout.
        var position = list.NormalizedPosition;
        var (content, item) = (list.Content, items[stage - 1].SceneObject.RectTransform);
        var top = content.ToLocal(item.ToWorld(new(0, item.Rect.Top, 0))).Y - content.Rect.Y;
        var window = content.SceneObject.Parent!.RectTransform.Size.Y;
        list.NormalizedPosition = position with { Y = Maths.SafeRatio(top - window, content.Size.Y - window) };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        isLoading = true;
        LoadingPage.Instance?.Show();
        PluginManager.WhenReady(Prepare);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        PluginManager.PluginManagerIsReadyEvent -= Prepare;
        HideLoading();
        if (music.Clip is not null) LevelsButtonsController.FocusedLevel.OrNull()?.LevelSoundtrackObject.OrNull()?.Resume(-1);
    }

    private void Prepare()
    {
        Event.RefreshStageOpen();
        Event.currentItemId = -1;
        freshFragmentState();
        foreach (var item in items) item.init();
        items[CurrentStage - 1].MarkNext();
        if (Event.GetDaysLeft() is >= 1 and var days) leftTimeText.Content = Translator.GetCounted("Days Text", days);
        MethodInvoker.Instance.CallAfterFrames(_ => ScrollToCurrentStage(), 1);
        MethodInvoker.Instance.CallAfterFrames(_ => HideLoading(), LoadingFrames);
    }

    // Hides the loading page only once: later it may belong to a level that is loading.
    private void HideLoading()
    {
        if (isLoading) LoadingPage.Instance?.Hide();
        isLoading = false;
    }

    private void ScrollToCurrentStage()
    {
        if (this == null) return;
        // Scroll to the end of the list, which can contain the button for the event's song.
        if (Event.CountCompletedStages() == AnniversaryEventController.Stages) list.NormalizedPosition = default;
        else goItem(CurrentStage);
    }
}
