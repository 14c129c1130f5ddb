using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Opens the wanted screens of the game, one after another. A run comes first, so that the screens have something to show.</summary>
internal sealed class ScreenTour(Stage stage, Predicate<string> isWanted)
{
    private const double TimeToSettle = 1.8;

    // The number of taps after which a run must have started.
    private const int MaxTaps = 6;

    // Commands that start a run and steer the line past the first crown, so that the run can be continued after a fall.
    private const string Beginning = "click OK; steer; wait 1; click; wait 1; click; until GAMEPLAY; wait 28";

    // Screens that belong to a run. `RESCUE` comes first, because it is available only until its run ends.
    private static readonly GameState[] AroundRuns =
    [
        GameState.RESCUE, GameState.GAME_OVER, GameState.SHAREPREVIEW_PANEL, GameState.PAUSE, GameState.LEVEL_PICK, GameState.RETTRY_PLAY_GAMEPANEL,
        GameState.END_SCOREMODE_PANEL,
    ];

    // Opening one of these events ends another one, so their screens come after those of the other game states.
    private static readonly Dictionary<GameState, SpecialEventType> ClosedEvents = new()
    {
        [GameState.NEW_FADED] = SpecialEventType.NEWFADED_ACTIVITY,
        [GameState.WORLDCUP] = SpecialEventType.FOOTBALL_ACTIVITY,
    };

    // Opens the screens that are empty without data from the game.
    private static readonly Dictionary<GameState, Action> Filled = new()
    {
        [GameState.ACHIEVEMENT_DESC] = static () => AchievementDesc.Open(MedalType.EarthMedal),
        [GameState.ACHIEVEMENT_REWARD] = static () => Show<AchievementReward>(GameState.ACHIEVEMENT_REWARD).Init(MedalType.PianoMedal),
        [GameState.ENERGYRESTORE_PANEL] = static () =>
        {
            var panel = Show<EnergyRestorePanel>(GameState.ENERGYRESTORE_PANEL);
            (panel.addCount.Content, panel.text.Content, panel.process.FillAmount) = ("+15", "29m 59s", 0.9f);
        },
        [GameState.GOLDSALESPROMOTION_PANEL] = static () =>
        {
            Rehearsal.Open("Sale");
            Game.ChangeState(GameState.GOLDSALESPROMOTION_PANEL);
        },
        [GameState.LEVELUNLOCKED_PANEL] = static () =>
        {
            LevelUnlockController.Instance.UnlockLevel(LevelInAppName.Mountains);
            Game.ChangeState(GameState.LEVELUNLOCKED_PANEL);
        },
        [GameState.SOCIALBUTTON_PANEL] = static () =>
        {
            SocialFollowController.Instance.rewards[(int)SocialFollowController.Instance.currentReminderApp] = 100;
            Game.ChangeState(GameState.SOCIALBUTTON_PANEL);
        },
        [GameState.TaskGetReward] = static () => Show<TaskGetReward>(GameState.TaskGetReward).InitUI(1),
    };

    private string? spoken;

    private static GameController Game => GameController.Instance;

    // The question that appears before a download.
    private static string Question => Translator.GetString("No WiFi", ["{0}"], ["24"]);

    /// <summary>Opens each wanted screen in each of the languages. A screen stays open until the next one is requested.</summary>
    public IEnumerable<(string Screen, string Language, SceneObject? Panel)> Open(string[] languages)
    {
        SegnoGame.Start();
        var driver = new Driver(stage, new());
        foreach (var command in DriveScript.Read(Beginning)) driver.Run(command);
        World.Find<ScriptedPlayer>()!.SceneObject.Destroy();
        // The first fall comes with a gift, which would cover the screen.
        foreach (var command in DriveScript.Read("until LUCKY_BOX_ANIMNEW; wait 1; tap; tap; click Collect; until RESCUE")) driver.Run(command);
        // Buttons below the pointer are larger.
        stage.Feed(new(InputKind.PointerMove));
        // The activities of the following days are open, because they add parts to some screens.
        ActivityController.Instance.AddPlateNumber(ActivityController.GamePlateNumber);

        var states = Enum.GetValues<GameState>().Where(static state => StatePanel.Of(state) is { } panel && World.HasTemplate(panel.Path)).ToArray();
        foreach (var state in AroundRuns.Append(GameState.MENU)
            .Union(states).Except(ClosedEvents.Keys).Concat(ClosedEvents.Keys).Where(state => isWanted($"{state} {StatePanel.Of(state)?.Path}")))
            foreach (var language in languages)
            {
                Speak(language);
                var isAfterRun = AroundRuns.Contains(Game.CurrentState);
                Game.ChangeState(state is GameState.PAUSE or GameState.MENU
                    ? GameState.SETTINGS
                    : AroundRuns.Contains(state) ? GameState.PAUSE : GameState.MENU);
                // After a run, the menu needs a frame to restore the light of the models.
                if (isAfterRun && Game.CurrentState == GameState.MENU) stage.Frame();
                if (Game.CurrentState == GameState.MENU) Focus(Array.FindIndex(LanguagePanel.Languages, known => known.Code == language));
                Open(state);
                yield return ($"{state}", language, Game.GetPanel(state));
            }

        foreach (var (screen, panel) in OpenRuns()) yield return (screen, languages[0], panel);

        foreach (var path in World.Templates.Except(states.Select(static state => StatePanel.Of(state)!.Value.Path))
            .Order().Where(path => path.StartsWith("Panel/", StringComparison.Ordinal) && isWanted(path)))
            foreach (var language in languages)
            {
                Speak(language);
                // The settings are quiet, while the menu can open popups of its own.
                Game.ChangeState(GameState.MENU);
                Game.ChangeState(GameState.SETTINGS);
                var panel = World.Create(path, Controller.Instance!.panelParent!)!;
                panel.IsActive = true;
                panel.Get<QuestionPrompt>()?.Show(Question, null, null);
                panel.Get<CoinsAtStartPopup>()?.Show(100);
                panel.Get<HeartsApologizePopup>()?.ShowNow();
                Settle();
                yield return (path, language, panel);
                panel.Destroy();
                stage.Frame();
            }
    }

    // Opens each level before its run, and with the countdown after a pause.
    private IEnumerable<(string Screen, SceneObject? Panel)> OpenRuns()
    {
        foreach (var name in LevelSheets.InGame.Where(name => isWanted($"{name} {GameState.LEVEL_PICK}") && HasCourse(name)))
        {
            var driver = new Driver(stage, new());
            var level = Enum.Parse<LevelInAppName>(name);
            LevelUnlockController.Instance.UnlockLevel(level);
            EnergyController.Instance!.AddEnergy(1);
            MainPanel.Visit(level);
            stage.Frame();
            LevelsButtonsController.Instance!.StartLevel(GameMode.GameMode_Normal);
            Settle();
            if (Game.CurrentState == GameState.LevelBoxWindow) driver.Run(["key", "Escape"]);
            // The game asks to try again if the files of a level cannot be read. The command `courses` reports the reason.
            if (Game.CurrentState == GameState.QUESTION_POP_UP)
            {
                Game.ChangeState(GameState.MENU);
                continue;
            }

            driver.Run(["until", "LEVEL_PICK"]);
            Settle();
            yield return ($"{name} {GameState.LEVEL_PICK}", null);

            driver.Run(["steer"]);
            for (var taps = 0; taps < MaxTaps && Game.CurrentState != GameState.GAMEPLAY; taps++)
                foreach (var command in DriveScript.Read("click; wait 1")) driver.Run(command);
            foreach (var command in DriveScript.Read("until GAMEPLAY; wait 2; key Escape; until PAUSE")) driver.Run(command);
            Settle();
            Game.GetPanel(GameState.PAUSE)!.Find<ResumeButton>()!.Clicked();
            driver.Run(["wait", "0.7"]);
            yield return ($"{name} {GameState.PAUSE}", null);
            foreach (var command in DriveScript.Read("until GAMEPLAY; key Escape; until PAUSE; click PausePanel/Menu; until MENU")) driver.Run(command);
            World.Find<ScriptedPlayer>()!.SceneObject.Destroy();
            Settle();
        }
    }

    private static bool HasCourse(string level) => File.Exists(ProjectFolder.Path("content", "levels", level, "scene.json"));

    // Focuses another level for each language, because the screens have the colours of this level.
    private static void Focus(int index)
    {
        var levels = LevelSheets.InGame;
        MainPanel.Instance?.ShowLevel(Enum.Parse<LevelInAppName>(levels.ElementAt((index + 1) % levels.Count)), true);
    }

    private void Speak(string language)
    {
        if (language == spoken) return;
        // Leave the menu as players do to change the language. Its texts follow when it opens again.
        if (Game.CurrentState == GameState.MENU) Game.ChangeState(GameState.SET_LANGUAGE);
        Translator.UseLanguage(spoken = language);
    }

    private void Open(GameState state)
    {
        if (ClosedEvents.TryGetValue(state, out var special) && ActivityController.Instance.getActivityType() != special)
        {
            Rehearsal.Open($"{special}");
            Settle();
        }

        if (state == GameState.QUESTION_POP_UP) MessageBox.Instance.Show(Question, null, static () => { });
        else if (state == GameState.LUCKY_BOX_ANIMNEW) ShowGifts();
        else if (state == GameState.SHAREPREVIEW_PANEL) ShowShared();
        else if (Filled.TryGetValue(state, out var show)) show();
        else Game.ChangeState(state);
        Settle();
    }

    private static T Show<T>(GameState state) where T : Component
    {
        Game.ChangeState(state, false);
        return Game.GetPanel<T>(state)!;
    }

    // Shares the poster of the run.
    private void ShowShared()
    {
        Texture picture = new(1, 1);
        if (stage.NoPictureReason is null && LevelsController.INSTANCE.CurrentLevel.OrNull() is { } level)
        {
            ShareShot.Instance.Take(level, null, (square, _) => picture = square, static () => { });
            Settle();
        }

        var preview = Show<ShareImagePreviewScript>(GameState.SHAREPREVIEW_PANEL);
        preview.RefreshTextures(picture);
        preview.notice.Content = Translator.GetValidatedString("Picture saved", true).Replace("{0}", "Pictures/Segno");
    }

    // Opens the gift window with two gifts.
    private void ShowGifts()
    {
        LuckyBoxLotteryManager.Instance.GrantRewards([LuckyBoxController.Reward.HEART_CUBES, LuckyBoxController.Reward.InfiniteCUBES], [4, 30], false, false);
        for (var taps = 0; taps < 3; taps++) Game.GetPanel(GameState.LUCKY_BOX_ANIMNEW)!.Get<LuckyBoxAnimNew>()!.OnButtonClick();
    }

    private void Settle()
    {
        for (var end = Clock.RealTime + TimeToSettle; Clock.RealTime < end;) stage.Frame();
    }
}
