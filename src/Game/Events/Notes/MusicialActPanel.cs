namespace Segno.Game;

/// <summary>The page of the note event: its four songs, their rewards and the button for the shop.</summary>
public sealed class MusicialActPanel : UiAnimation
{
    private const int Songs = 4;
    private const float StageHeight = 330;
    private const float StairUnit = 58;

    // The distance in units from the sides of the card's content to the balance and to the remaining days.
    private const float ButtonInset = 10;

    private SongSteps steps = null!;
    private Text leftDaysText = null!;
    private Text task = null!;
    private Text reward = null!;
    private Button buttonStart = null!;
    private SceneObject ShopRedDotObj = null!;

    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    public void OnButtonPlayLevel() => Notes.PlayCurrentLevel();

    public void OnButtonOpenShop()
    {
        Notes.SetClickedRedDotToday(true);
        ShopRedDotObj.IsActive = false;
        GameController.Instance.ChangeState(GameState.MusicialNotePanel, false);
    }

    public void OnButtonClosePanel()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.ChangeState(GameState.MENU);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Notes.isPlayingActivityLevel = false;
        Notes.RefreshDay();
        // Gives the notes of only one song each time the page opens, so that each reward is shown.
        ShowReward(Notes.PayLevel());
        RefreshView();
    }

    private void ShowReward(int notes)
    {
        reward.SceneObject.IsActive = notes > 0;
        task.SceneObject.IsActive = notes == 0;
        reward.Content = Translator.GetCounted("You get notes", notes);
    }

    private void RefreshView()
    {
        var index = Notes.GetRunningLevelIndex();
        steps.Show(index, static song => Notes.activityLevels.ElementAtOrDefault(song));
        var isInTime = Notes.leftDays > 0;
        // After the two weeks, only completed songs are shown.
        for (var song = index; song < Songs; song++) steps[song].SceneObject.IsActive = isInTime;
        leftDaysText.Content = Notes.HasSongs ? Translator.GetCounted("Days Text", Notes.leftDays) : "";
        buttonStart.SceneObject.IsActive = Notes.HasSongs;
        task.Content = Translator.GetString(buttonStart.SceneObject.IsActive
            ? "Play these songs from here, with all crowns and diamonds. Each pays notes for the shop."
            : "Your notes still buy something in the shop.");
        ShopRedDotObj.IsActive = !Notes.IsClickedRedDotToday();
    }

    [Template("Prefab/Musicial/MusicialActPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialActPanel>("MusicialActPanel", GameState.MusicialActPanel);
        var card = new Card(panel, "Music notes");
        NoteStair.Add(card.AddSubject(StageHeight), StairUnit);
        panel.task = card.AddText("", 40);
        panel.reward = card.AddText("", Style.Heading, Style.Crown);
        panel.steps = new(card.Column, Songs);
        card.AsDetail(panel.steps.Column);
        for (var i = 0; i < Songs; i++) AddPay(panel.steps.AddEnd(i, 120), i + 1);
        var foot = card.AddSpace(108);
        var balance = foot.AddRow().AtStart(ButtonInset).SceneObject;
        balance.Add<MusicialNote>().musicNoteText = balance.AddAmount(Icon.Music);
        panel.leftDaysText = foot.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(ButtonInset);
        panel.buttonStart = card.AddMain("Play", panel.OnButtonPlayLevel, Icon.Play);
        var shop = card.AddQuiet("Shop for notes", panel.OnButtonOpenShop, Icon.Music);
        shop.SceneObject.Add<LastChoice>();
        panel.ShopRedDotObj = shop.SceneObject.AddRedDot(30);
        card.AddClose(panel.OnButtonClosePanel);
        return panel.SceneObject;
    }

    private static void AddPay(SceneObject end, int notes)
    {
        end.Get<RowLayout>()!.Spacing = new(12, 0);
        end.AddIcon(Icon.Music, 48, Style.Crown);
        end.AddLabel($"{notes}", bold: true);
    }

    /// <summary>Creates the icon in the menu that opens this page.</summary>
    internal static SceneObject MakeIcon() => EdgeIcon.Make("Notes", Icon.Music, GameState.MusicialActPanel, static icon =>
    {
        icon.IsDue = static () =>
        {
            // Refresh the day first, because only this sets `isInited`.
            Notes.RefreshDay();
            return Notes.isInited;
        };
        // Once all songs are played, the remaining days no longer matter.
        icon.Caption = static () => Notes.HasSongs ? Translator.GetCounted("Days Text", Notes.leftDays) : "";
        icon.HasNews = static () => Notes.IsRewardWaiting || !Notes.IsClickedRedDotToday();
    });
}
