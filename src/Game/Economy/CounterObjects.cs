using static Segno.Game.GameState;

namespace Segno.Game;

/// <summary>The permanent counters of energy, hearts and coins, above all panels.</summary>
public static class CounterObjects
{
    private const float Height = 96;

    // The cube that a run costs is seen leaving before the bar goes.
    private const float StayAtStart = 0.9f;

    public static void Build(MainScene scene) => Build(scene.MenuParent);

    internal static void Build(SceneObject parent)
    {
        // The bar comes and goes with the screens; the counting goes on.
        var counters = parent.AddNode("Counters");
        counters.RectTransform.Stretch();
        var bar = counters.AddRow(Style.Gap).At(UiKit.Top, 0, -40);
        bar.SceneObject.Add<UiAnimation>(animation =>
        {
            animation.ShowGameStates = [MENU, LEVEL_PICK, RESCUE, GAME_OVER, GET_CUBES, GET_HEARTS, COINS_STORE, HEAD_STORE, LUCKY_BOX, SCORE_PANEL, MATCH];
            animation.UseGameStateToShowHide = true;
            animation.fadeInOut = true;
            animation.DeltaPos = new(0, 120);
            animation.ShowHideDuration = Style.Normal;
            animation.OutDelay = StayAtStart;
        });
        counters.Add<EnergyController>(energy => AddEnergy(bar.SceneObject, energy));
        AddHearts(bar.SceneObject);
        AddCoins(bar.SceneObject);
    }

    private static void AddEnergy(SceneObject bar, EnergyController energy)
    {
        var pill = AddPill(bar, Icon.Cube, Style.Cube, 256);
        pill.MakeButton(pill.SceneObject.Add<GetCubesBtn>().Clicked);
        energy.EnergyButtonContent = pill.SceneObject.AddIcon(Icon.Plus, 36, Style.QuietText).At(UiKit.Right, -20).SceneObject;

        energy.NormalModeView = AddSpace(pill, right: 52);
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
        var pill = AddPill(bar, Icon.Heart, Style.Heart, 168);
        pill.SceneObject.Add<HeartsCounterScript>(counter =>
        {
            counter.useAnimCount = true;
            counter.normalModeContainer = AddSpace(pill);
            counter.heartsCounterText = AddNumber(counter.normalModeContainer);
            counter.infinityModeContainer = AddSpace(pill);
            counter.infinityHeartTimeText = AddNumber(counter.infinityModeContainer);
        });
    }

    private static void AddCoins(SceneObject bar)
    {
        var pill = AddPill(bar, Icon.Coin, Style.Coin, 212);
        AddNumber(AddSpace(pill)).SceneObject.Add<CoinsText>(text => text.valueAnimDuration = Style.Slow);
    }

    private static Image AddPill(SceneObject bar, Icon icon, Color color, float width)
    {
        var pill = bar.AddPill(icon.ToString(), width, Height, Style.Glass);
        pill.SceneObject.AddIcon(icon, 60, color).At(UiKit.Left, 18);
        return pill;
    }

    // What the icon leaves free.
    private static SceneObject AddSpace(Image pill, float right = 18)
    {
        var space = pill.SceneObject.AddNode("Space");
        space.RectTransform.Stretch(left: 74, right: right);
        return space;
    }

    private static Text AddNumber(SceneObject space) => space.AddLabel("0", 40, bold: true);

    private static CanvasGroup AddFlyer(Image pill, string text, out Text label)
    {
        // Below the number, which stays readable.
        var place = pill.SceneObject.AddNode("FlyerPlace").RectTransform;
        place.AnchoredPosition = new(0, -Height);
        var flyer = place.SceneObject.AddPill("Flyer", 120, 68, pill.Color).SceneObject;
        label = flyer.AddLabel(text, Style.Body, bold: true, Style.Cube);
        return flyer.Add<CanvasGroup>(static group => group.Alpha = 0);
    }
}
