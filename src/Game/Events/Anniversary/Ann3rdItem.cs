namespace Segno.Game;

/// <summary>A stage of the anniversary: four songs, two presents behind each, and a piece of the picture behind all of them.</summary>
public sealed partial class Ann3rdItem : Component
{
    // By their keys: a song has 10 to 40, its presents one and two more.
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

    /// <summary>Goes to the song; played to its end it counts for the stage.</summary>
    public void OnButtonGo(int key)
    {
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
            button.Show(isReceived, isNext: false, isOpen && !isReceived && Progress == AnniversaryEventController.Tasks);
            return;
        }

        var isNext = key / 10 == Progress + 1;
        var isReached = key / 10 <= Progress || isNext && key % 10 == 0;
        // Music can be heard again.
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
