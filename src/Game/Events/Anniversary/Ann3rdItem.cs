namespace Segno.Game;

/// <summary>A stage of the anniversary event: four songs with two presents each. The last reward is one of six pieces of a picture.</summary>
public sealed partial class Ann3rdItem : Component
{
    // The buttons of songs and presents by their keys. The songs have the keys 10, 20, 30 and 40. The presents of song 10 have the keys 11 and 12.
    private readonly Dictionary<int, Ann3rdButton> buttons = [];
    private Ann3rdPanel ann3rdPanel = null!;

    [Authored] public int stage;

    private static AnniversaryEventController Event => AnniversaryEventController.Instance;

    private int Progress => Event.GetStageProgress(stage);

    public void OnButtonClick(int key)
    {
        if (key == AnniversaryEventController.Fragment) TakeFragment();
        else if (key % 10 == 0) OnButtonGo(key);
        else TakePresent(key);
    }

    /// <summary>Opens a song. If it is the next song of the stage and the player completes it, it counts for the stage.</summary>
    public void OnButtonGo(int key)
    {
        if (buttons[key].Slot.reward != AnniReward.Level) return;
        TowerController.Instance.EnterLevel((LevelInAppName)buttons[key].Slot.count, towerRun: false);
        Event.currentItemId = stage * 100 + key;
    }

    public void freshItemIconTotal()
    {
        foreach (var key in buttons.Keys) freshItemIcon(key);
    }

    public void freshItemIcon(int key)
    {
        var (button, isReceived, isOpen) = (buttons[key], Event.IsItemReceived(stage * 100 + key), Event.IsStageOpen(stage));
        if (key == AnniversaryEventController.Fragment)
        {
            button.Show(isReceived, isNext: false, isOpen && !isReceived);
            return;
        }

        var isNext = key / 10 == Progress + 1;
        var isReached = key / 10 <= Progress || isNext && key % 10 == 0;
        // Presents with music stay enabled, so that the player can listen again.
        button.Show(isReceived, isNext && isOpen && key % 10 == 0, isReceived ? button.Slot.reward == AnniReward.Audio : isReached && isOpen);
    }

    private void TakeFragment()
    {
        if (!Event.Take(stage, AnniversaryEventController.Fragment)) return;
        freshItemIcon(AnniversaryEventController.Fragment);
        ann3rdPanel.freshFragmentState();
        ann3rdPanel.showRewardWindow(Icon.Star, Translator.GetString("A piece of the picture"));
    }

    private void TakePresent(int key)
    {
        var button = buttons[key];
        if (Event.Take(stage, key))
        {
            freshItemIcon(key);
            ann3rdPanel.showRewardWindow(button.Icon, button.Text, button.Slot);
        }

        if (button.Slot.reward == AnniReward.Audio && Resources.Load<SoundClip>($"Audio/Ann3rd/Part{stage}") is { } clip) ann3rdPanel.PlayAudio(clip);
    }
}
