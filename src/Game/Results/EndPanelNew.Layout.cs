namespace Segno.Game;

public sealed partial class EndPanelNew
{
    // The distance in units from the middle of the page up to the sheet's upper edge. When the buttons that continue appear, the sheet moves by
    // `SummaryRest`.
    private const float SheetTop = 160;
    private const float CrownSize = 124;
    private static readonly Color MissingCrown = new(0.43f, 0.43f, 0.47f);
    private const float OffersPlace = -437;
    private const float MainPlace = -642;
    private const float BackPlace = -830;

    // The height in units of the rewards for the first completion of a level.
    private const float FirstRewardsHeight = 700;

    // The height in units of the area for the missions.
    private const float MissionsHeight = 720;

    private RectTransform missionPlace = null!;
    private SceneObject events = null!;
    private SceneObject share = null!;
    private SpecialGiftVideoButton? seasonGems;
    private SceneObject backPlace = null!;
    private Image backIcon = null!;
    private Text backText = null!;

    [Template("Panel/EndPanel")]
    public static SceneObject Build()
    {
        var panel = UiKit.MakePanel<EndPanelNew>("EndPanel", GameState.GAME_OVER);
        panel.SceneObject.Add<RestAfterRun>();
        var body = RunSheet.AddPage(panel.SceneObject, SheetTop + SummaryRest);
        panel.canvasGroupThis = body.Add<CanvasGroup>();
        panel.summary = body.AddNode("Summary");
        RunSheet.Add(panel.summary, SheetTop);
        panel.percentProgress = RunSheet.AddHead(panel.summary, SheetTop);
        panel.AddCrowns(panel.percentProgress.SceneObject);
        panel.particlesController = AddConfetti(body);
        panel.AddMissions(body);
        panel.AddWaysOn(body);
        panel.AddCoins(body);
        if (SpecialGiftController.Instance.isEventAvailable)
            panel.seasonGems = body.AddPlace("SpecialGift", SpecialGiftVideoButton.Make(panel.events)).Find<SpecialGiftVideoButton>();
        body.AddPlace("Hint", BootlinePopUpPanel.Build()).RectTransform.AnchoredPosition = new(0, OffersPlace + 330);
        panel.AddTowerWindow(body);
        panel.passEndReward = panel.AddFirstRewards(RunSheet.OnSheet(panel.SceneObject.AddBody()));
        return panel.SceneObject;
    }

    private void AddCrowns(SceneObject head)
    {
        var content = head.AddRow(20).AtEnd(0, 112).SceneObject;
        var places = Enumerable.Range(0, 3).Select(_ => content.AddNode("Crown").RectTransform.Sized(CrownSize, CrownSize).SceneObject).ToArray();
        levelStarsPanel = content.Add<LevelStarsPanel>(crowns =>
        {
            crowns.Content = content;
            crowns.DisplayMode = StarPanelMode.CURRENTRUNSTARS;
            crowns.starsToDisable = [.. places.Select(static place =>
            {
                var outline = place.AddIcon(Icon.Crown, CrownSize, MissingCrown).SceneObject;
                outline.Add<SpecialSpriteHelper>();
                return outline;
            })];
            crowns.stars = [.. places.Select((place, index) => AddCrown(place, index))];
        });
    }

    // Adds the confetti, which bursts in front of the percentage.
    private static ParticlesController AddConfetti(SceneObject body)
    {
        var source = body.AddNode("Confetti");
        source.RectTransform.AnchoredPosition = new(0, SheetTop - 150);
        foreach (var color in new[] { Style.Accent, Style.Crown, Color.White })
            source.AddNode("Scraps").Add<ParticleSystem>(scraps =>
            {
                scraps.PlaysOnAwake = false;
                scraps.IsLooping = false;
                scraps.Duration = 2;
                scraps.RateOverTime = 0;
                scraps.SetStart(lifetime: new(1.4f, 2.4f), speed: new(2, 6), size: new(0.05f, 0.11f));
                scraps.SetEmitter(EmitterShape.Sphere, new(0.3f));
                scraps.Gravity = 5;
                scraps.RotationSpeed = 260;
                scraps.StartRotation = new(0, 360);
                scraps.AlphaOverLife = new([new(0, 1, 0, 0), new(0.6f, 1, 0, 0), new(1, 0, -2.5f, 0)]);
                scraps.StartColor = color;
            });
        return source.Add<ParticlesController>();
    }

    // Adds one of the crowns, which appear one after another.
    private SceneObject AddCrown(SceneObject place, int index)
    {
        var crown = place.AddIcon(Icon.Crown, CrownSize, Style.Crown).SceneObject;
        crown.Add<SpecialSpriteHelper>();
        crown.Add<UiAnimation>(animation =>
        {
            animation.PlayStopOnEnableDisable = animation.animScale = animation.fadeInOut = true;
            animation.EnableDisableObject = false;
            animation.hideScale = new(2);
            animation.scaleEase = Ease.OutBack;
            animation.ShowHideDuration = Style.Normal;
            animation.Delay = RunSummary.CountSeconds + Style.Normal * index;
            if (index == 0) animation.OnShow += FirstCrownLands;
        });
        crown.IsActive = false;
        return crown;
    }

    private void AddMissions(SceneObject body)
    {
        missionPlace = body.AddBody().RectTransform;
        // The rows slide in from the side, and must not be visible beside the sheet.
        missionPlace.SceneObject.Add<Mask>();
        var column = missionPlace.SceneObject.AddColumn(18).At(UiKit.Top, 0, -1168);
        rewardContent = column.SceneObject.Add<UiAnimation>(static content => (content.fadeInOut, content.ShowHideDuration) = (true, Style.Normal));
        rewardContent.ShowPos = rewardContent.HidePos = rewardContent.rectTrans.AnchoredPosition;
        missionSlots = column.SceneObject.Add<MissionRows>(static rows => rows.Space = new(RunSheet.Inner, MissionsHeight));
        for (var i = 0; i < (int)CoinSystemType.LENGTH; i++) MissionSlotAnim.Add(column.SceneObject);
    }

    // Adds the coins that the player has got so far, and a bar that shows how many more are possible.
    private void AddCoins(SceneObject body)
    {
        Centre = body.AddNode("Centre");
        Centre.Add<PressGuard>();
        Centre.RectTransform.Sized(RunSheet.Inner, 0).AnchoredPosition = new(0, -270);
        var won = Centre.AddRow(24).AtStart(0).SceneObject;
        won.AddIcon(Icon.Coin, 100, Style.Coin);
        Model_B_AreadyGetCount = won.AddLabel("", Style.Title, bold: true);
        // The bar is shorter than the sheet's content, because the disc of its last mark extends beyond the bar.
        sliderImage = Centre.AddProgress(RunSheet.Inner - 36).AtStart(0, -106);
        Model_B_Info = Centre.AddLabel("levelup", Style.Small, color: Style.QuietText).Within(640).AtStart(0, -176).SceneObject.Get<TextTranslator>();
        Model_B_Info.OrNull()?.textToReplace = ["{0}"];
        Model_B_Process = Centre.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(52, -176);
        Centre.AddIcon(Icon.Coin, 40, Style.Coin).AtEnd(0, -176);
        Centre.AddIconButton(Icon.Info, OnClickShowModeB_Rule, size: 96, color: Color.Clear).AtEnd(-20);
        ModeB_Rules = AddNote("FOR double reward3", out var rules);
        Model_B_Rules = rules;
        OneTimeBG = AddNote("FOR double reward4", out _);
        doubleRewardsVideoNewRewardAdd = Centre.AddButton("Watch a video", OnClickModeBWatchVideo, Icon.Video, width: RunSheet.Inner)
            .At(UiKit.Middle, 0, MainPlace + 300)
            .MakeVideo(WatchVideoRewardType.ENDPANEL_NEW_ADDITIONAL_COIN, Icon.Coin);
        // Only the button that continues is filled, so the video button keeps its plain colour.
        doubleRewardsVideoNewRewardAdd.Face = null;
        Model_B_AddCount = doubleRewardsVideoNewRewardAdd.RewardTexts[0];
    }

    private SceneObject AddNote(string text, out TextTranslator? translator)
    {
        // This sheet with a text covers the coins and their progress bar.
        var note = Centre.AddSheet("Note", RunSheet.Inner, 310, Palette.Current.Card).At(UiKit.Middle, 0, -76).SceneObject;
        translator = note.AddParagraph(text, 820).SceneObject.Get<TextTranslator>();
        translator.OrNull()?.textToReplace = ["{0}"];
        return note;
    }

    private void AddWaysOn(SceneObject body)
    {
        Centre_Back = body.AddNode("Centre_Back");
        AddOffers();
        nextLevelButton = AddMain("Next level", GetNextLevelButton, UiKit.Onward);
        repeatButton = AddMain("Play again", RepeatLevelWithoutSkinPicker, Icon.Retry);
        completeChallengeButton = AddMain("Continue", CompleteChallengeButton, Icon.Tower);
        completeChallengeButton.IsActive = false;
        // These buttons lie above the sheet, in front of the level.
        var side = Translator.rightToLeft ? -1 : 1;
        Centre_Back.AddPlace("Box", EndPanelLuckyBoxButton.Make()).RectTransform.AnchoredPosition = new(210 * side, SheetTop + SummaryRest + 110);
        share = Centre_Back.AddPlace("Share", ShareImagePreviewScript.MakeButton());
        share.RectTransform.AnchoredPosition = new(386 * side, SheetTop + SummaryRest + 110);
        AddBackPlace();
        backButton = body.AddButton("Menu", OnClickBack, Icon.Home, width: RunSheet.Inner).At(UiKit.Middle, 0, BackPlace).SceneObject;
        backButton.Add<BackButton>();
        backButton.Add<LastChoice>();
        backButton.AddSeason(SpecialEventPrefabType.UI_EndPanelBottomButtons);
        var content = backButton.Child("Row")!;
        backIcon = content.Find<Image>()!;
        backText = content.Find<Text>()!;
    }

    // Adds a faint plate, which can fill the place of the back button until the button appears.
    private void AddBackPlace()
    {
        var plate = Centre_Back.AddBlock("BackPlace", RunSheet.Inner, Style.ButtonHeight, Style.Surface.WithAlpha(0.35f)).At(UiKit.Middle, 0, BackPlace);
        plate.TakesTouches = false;
        backPlace = plate.SceneObject;
    }

    private SceneObject AddMain(string text, Action clicked, Icon icon) =>
        Centre_Back.AddButton(text, clicked, icon, main: true, width: RunSheet.Inner).At(UiKit.Middle, 0, MainPlace).AsFirstChoice().SceneObject;

    // Adds today's task and the current event, side by side.
    private void AddOffers()
    {
        events = EndPanelDropWaterItem.MakeAll();
        // Without an event the gap would move the task out of the middle.
        var strip = Centre_Back.AddRow(events.IsActive ? 24 : 0).At(UiKit.Middle, 0, OffersPlace).SceneObject;
        var task = AddPlace("Offers", TaskTodayResult.Make(events.IsActive ? 440 : RunSheet.Inner));
        var slots = strip.Add<RotaryUIItem>(item => item.rotaryUIGroupEnumObject = [new(RotaryUIGroupEnum.TaskToday, task)]);
        endpanelPackages = strip.Add<EndpanelPackages>(packages => packages.rotaryUIItem = slots);
        AddPlace("Events", events);

        SceneObject AddPlace(string name, SceneObject offer)
        {
            var place = strip.AddPlace(name, offer);
            place.Add<RowLayout>(static row => row.FitsContent = true);
            return place;
        }
    }

    private void AddTowerWindow(SceneObject body)
    {
        TowerWindow = TowerEndWindow.AddSheet(body, ContinueButton, CloseTowerButton).At(UiKit.Middle, 0, -560).SceneObject;
        towerRewardEndPanel = body.AddPlace("TowerReward", TowerRewardEndPanel.Make());
        TowerWindow.IsActive = towerRewardEndPanel.IsActive = false;
    }

    // Adds the rewards for the first completion of a level, above the missions. When the rewards disappear, the missions move up.
    private SceneObject AddFirstRewards(SceneObject body)
    {
        var card = body.AddBox("PassEndReward", Color.Clear).Sized(RunSheet.Inner, FirstRewardsHeight).At(UiKit.Top, 0, -1140).SceneObject;
        card.AddLabel("First time to the end!", Style.Heading, bold: true).Raised().Within(860).At(UiKit.Top, 0, -32);
        var row = card.AddRow(22).At(UiKit.Bottom, 0, 36).SceneObject;
        var slots = Enumerable.Range(0, 3).Select(_ => row.AddBlock("Reward", 292, 470).SceneObject).ToArray();
        foreach (var slot in slots) slot.AddPicture("glow", 440, 440, Style.Crown.WithAlpha(0.4f)).At(UiKit.Middle, 0, 44);
        foreach (var (index, slot) in slots.Index()) slot.Add<PopIn>(pop => pop.Delay = Style.Normal + Style.Quick * index);
        card.Add<PassEndWindow>(window =>
        {
            window.Below = missionPlace;
            window.Loader = [.. slots.Select(slot => RewardSlot.Add(slot, 2.05f))];
            window.AmountText = [.. slots.Select(slot => slot.AddLabel("", bold: true).Within(250).At(UiKit.Bottom, 0, 50))];
            foreach (var loader in window.Loader) loader.RectTransform.AnchoredPosition = new(0, 44);
            card.Get<Image>()!.MakeButton(window.OnButtonOK);
            card.Add<BackButton>();
        });
        card.IsActive = false;
        return card;
    }

    // Sets the text and the icon of the back button. The button is filled if it leads onwards.
    private void NameBack(string text, Icon icon)
    {
        var isMain = icon == UiKit.Onward;
        backButton.Get<Image>()!.Color = isMain ? Style.Accent : Style.Surface;
        backIcon.Color = backText.Color = isMain ? Style.Ink : Style.Text;
        backText.SceneObject.Get<TextTranslator>()?.SetKey(text);
        backIcon.Sprite = UiKit.Picture(icon);
    }
}
