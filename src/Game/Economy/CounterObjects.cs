using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>The permanent counters of energy, hearts and coins, drawn above most panels. Rewards fly to their icons.</summary>
public static class CounterObjects
{
    private const float Height = 96;
    private const float PlusRoom = 52;

    // The height in units of the background that some screens show behind the counters.
    private const float GroundHeight = 260;

    private const float EdgeWidth = 3;

    // Seconds for which the counters stay visible before they hide. At the start of a run, the player therefore sees that a cube is spent.
    internal const float StayAtStart = 0.9f;

    private static Color Edge => Palette.Read("#5E6486");

    public static void Build(MainScene scene) => Build(scene.MenuParent);

    internal static void Build(SceneObject parent)
    {
        // The controllers are components of `counters`, so that they keep running while the bar with the counters is hidden.
        var counters = parent.AddNode("Counters");
        counters.RectTransform.Stretch();
        // The background fades out downwards, so that no edge crosses the sky.
        var shade = counters.AddNode("Shade").RectTransform.Sized(20000, GroundHeight).At(UiKit.Top).SceneObject;
        shade.Add<Mask>(static mask => mask.LowerFade = GroundHeight);
        var ground = shade.AddBox("Ground", Style.Glass).Sized(20000, GroundHeight);
        ground.TakesTouches = ground.SceneObject.IsActive = false;
        var bar = counters.AddRow(Style.Gap).At(UiKit.Top, 0, -40).SceneObject;
        counters.Add<EnergyController>(energy => AddEnergy(bar, energy));
        AddHearts(bar);
        AddCoins(bar);
        bar.Add<UiAnimation>(animation =>
        {
            animation.ShowGameStates =
                [MENU, LEVEL_PICK, RESCUE, GAME_OVER, END_SCOREMODE_PANEL, GET_CUBES, GET_HEARTS,
                    COINS_STORE, HEAD_STORE, LUCKY_BOX, LUCKY_BOX_ANIMNEW, SCORE_PANEL, MATCH];
            // The bar disables these buttons when it hides.
            animation.buttons = bar.FindAll<Button>(includeInactive: true);
            animation.UseGameStateToShowHide = true;
            animation.SetFade(from: new(0, 120), Style.Normal);
            animation.OutDelay = StayAtStart;
        });
        AddNextRunItems(counters);
        counters.Add<CountersController>(controller =>
        {
            controller.image = ground;
            Icon[] order = [Icon.Cube, Icon.Coin, Icon.Heart];
            controller.counters = [.. order.Select(icon => bar.Child($"{icon}Place/{icon}")!.Get<UiAnimation>()!)];
            controller.counterButtons = [.. controller.counters.Select(static counter => counter.SceneObject.Child("Button")!.Get<UiAnimation>()!)];
        });
    }

    private static void AddEnergy(SceneObject bar, EnergyController energy)
    {
        var pill = AddPill<CubesAnimTarget>(bar, Icon.Cube, 256);
        pill.MakeButton(pill.SceneObject.Add<EnergyButton>(button => button.RedDot = pill.SceneObject.AddRedDot()).EnergyClicked);
        energy.EnergyButtonContent = AddPlus(pill);
        pill.SceneObject.AddSeason(SpecialEventPrefabType.UI_EnergyBar);
        EnergyRefillPopUp.Make(pill.SceneObject);

        energy.NormalModeView = AddSpace(pill, PlusRoom);
        energy.energyText = AddNumber(energy.NormalModeView);
        energy.EnergyRechargeCounter = energy.NormalModeView.AddNode("Countdown");
        energy.EnergyRechargeCounterText = energy.EnergyRechargeCounter.AddLabel("", 30, color: Style.QuietText).At(UiKit.Middle, 0, -25);
        energy.InfinityModeView = AddSpace(pill);
        energy.infinityModeMinutesLeftText = AddNumber(energy.InfinityModeView);

        energy.EnergyConsumptionCanvas = AddFlyer(pill, "-1", out _);
        energy.EnergyAddCanvas = AddFlyer(pill, "", out var added);
        energy.energyAddedText = added;
    }

    private static void AddHearts(SceneObject bar)
    {
        var pill = AddPill<HeartAnimTarget>(bar, Icon.Heart, 200);
        var plus = AddPlus(pill);
        pill.MakeButton(pill.SceneObject.Add<HeartsButton>(button => (button.stateToChange, button.buttonContent) = (GET_HEARTS, plus)).Clicked);
        pill.SceneObject.Add<HeartsCounterScript>(counter =>
        {
            counter.useAnimCount = true;
            counter.normalModeContainer = AddSpace(pill, PlusRoom);
            counter.heartsCounterText = AddNumber(counter.normalModeContainer);
            counter.infinityModeContainer = AddSpace(pill, PlusRoom);
            counter.infinityHeartTimeText = AddNumber(counter.infinityModeContainer);
            counter.infinityHeartTimeText.FontSize = 32;
        });
    }

    private static void AddCoins(SceneObject bar)
    {
        var pill = AddPill<CoinsAnimTarget>(bar, Icon.Coin, 246);
        var button = pill.SceneObject.Add<CoinButton>();
        button.RedDot = pill.SceneObject.AddRedDot();
        pill.MakeButton(button.Clicked);
        AddPlus(pill);
        pill.SceneObject.AddSeason(SpecialEventPrefabType.UI_CoinsBar);
        AddNumber(AddSpace(pill, PlusRoom)).Within(108).SceneObject.Add<CoinsText>(text => text.valueAnimDuration = Style.Slow);
    }

    // Adds the row of items for the next run, below the counters. It is visible before a run starts or continues.
    private static void AddNextRunItems(SceneObject counters)
    {
        var row = counters.AddRow(Style.Gap / 2).At(UiKit.Top, 0, -160).SceneObject;
        row.Add<UiAnimation>(static animation =>
        {
            animation.ShowGameStates = [LEVEL_PICK, RESCUE];
            animation.UseGameStateToShowHide = true;
            animation.SetFade(from: new(0, 60), Style.Normal);
        });
        var cubes = AddNextRunItem<SPECubeController>(row, Icon.Cube);
        cubes.infinity = cubes.SceneObject.AddIcon(Icon.Infinity, 32, Style.Cube).At(UiKit.Left, 42, -16).SceneObject;
        AddNextRunItem<SPEHeartController>(row, Icon.Heart);
        AddNextRunItem<SPEAdController>(row, Icon.Clock);
    }

    private static T AddNextRunItem<T>(SceneObject row, Icon icon) where T : NextRunItem, new()
    {
        var pill = row.AddPill(icon.ToString(), 168, 68, Style.Glass).SceneObject;
        pill.AddIcon(icon, 40, Style.Of(icon)).At(UiKit.Left, 20);
        return pill.Add<T>(item => item.Amount = pill.AddLabel("", 30, bold: true).Within(90).At(UiKit.Right, -18));
    }

    private static Image AddPill<TTarget>(SceneObject bar, Icon icon, float width) where TTarget : FlyInTarget, new()
    {
        // Each counter has a parent that stays active. The other counters therefore do not move when this counter is hidden.
        var place = bar.AddNode(icon + "Place");
        place.RectTransform.Size = new(width, Height);
        // The background of the counter is opaque to keep the number readable. The light edge separates the counter from dark skies.
        var pill = place.AddPill(icon.ToString(), width, Height, Edge);
        pill.SceneObject.AddPill("Face", width - 2 * EdgeWidth, Height - 2 * EdgeWidth, Style.Solid).TakesTouches = false;
        pill.SceneObject.Add<UiAnimation>(static animation => animation.SetFade(from: new(0, 120), Style.Normal));
        var picture = pill.SceneObject.AddIcon(icon, 60, Style.Of(icon)).At(UiKit.Left, 18).SceneObject;
        picture.Add<TTarget>(target =>
        {
            target.shakeAnim = pill.SceneObject.Add<Shake>(static swell =>
            {
                swell.strength = new(0.16f, 0.16f, 0);
                swell.duration = 0.25f;
                swell.vibrato = 2;
            });
            target.particles = Sparks.Add(picture, Style.Of(icon));
        });
        return pill;
    }

    private static SceneObject AddPlus(Image pill)
    {
        var button = pill.SceneObject.AddNode("Button");
        button.RectTransform.Stretch();
        button.Add<UiAnimation>(static animation => (animation.fadeInOut, animation.ShowHideDuration) = (true, Style.Normal));
        return button.AddIcon(Icon.Plus, 36, Style.QuietText).At(UiKit.Right, -20).SceneObject;
    }

    // Adds the area beside the icon, for the number.
    private static SceneObject AddSpace(Image pill, float right = 18)
    {
        var space = pill.SceneObject.AddNode("Space");
        space.RectTransform.Stretch(left: 74, right: right);
        return space;
    }

    private static Text AddNumber(SceneObject space) => space.AddLabel("0", 40, bold: true);

    private static CanvasGroup AddFlyer(Image pill, string text, out Text label)
    {
        // The flying text stays below the number, so that the number stays readable.
        var place = pill.SceneObject.AddNode("FlyerPlace").RectTransform;
        place.AnchoredPosition = new(0, -Height);
        var flyer = place.SceneObject.AddPill("Flyer", 120, 68, Style.Cube).SceneObject;
        label = flyer.AddLabel(text, Style.Body, bold: true, Style.Ink);
        // The text must not block the buttons of the panel below, even while the text is invisible.
        return flyer.Add<CanvasGroup>(static group => (group.Alpha, group.BlocksTouches) = (0, false));
    }
}
