/*
 * Reports how the player gets and spends coins, energy and hearts, and what happens with line
 * skins and the lucky box. Each method turns texts, enums or the current game state into fields
 * and hands them to Send. The overload that takes a level drops the report if the level is null,
 * but only after the field values have been read.
 */
using static Segno.Game.EventsDataNames;

namespace Segno.Game;

// Reports about coins, energy, hearts, skins and the lucky box.
public static partial class EventsSender
{
    /// <summary>
    /// A gain by video is 3; PageAction supplies 1 for display, 2 for closing and 0 for the rest.
    /// </summary>
    public static void GetCoinsInterfaceReport(LevelBase? level, string action) =>
        Send(Tables.GetCoinsReport, level, $"action={(action == Actions.CoinsAquireByVideo ? 3 : PageAction(action))}");

    public static void GetHPInterfaceReport(LevelBase? level, string action) =>
        Send(Tables.GetHP, level, $"action={(action == Actions.HPAquireGetHPByVideo ? 3 : PageAction(action))}");

    /// <summary>
    /// Scene 1 means inside the level flow, 2 outside it.
    /// </summary>
    public static void GetHeartsInterfaceReport(LevelBase? level, string action) => Send(Tables.GetHeartsReport, level,
        $"number={HeartsController.Instance.Hearts}&action={(action == Actions.HeartsAquireByVideo ? 3 : PageAction(action))}&"
        + $"scene={(GameController.Instance.InLevelFlow ? 1 : 2)}");

    /// <summary>
    /// The source is sent as its enum number, so renumbering ProduceSources would change the
    /// meaning of reports.
    /// </summary>
    public static void ProduceCurrencyReport(int addValue, CurrencyFields.ProduceSources source, int iCoin) =>
        Send(Tables.ProduceCurrencyReport, $"number_new={addValue}&produce_source={(int)source}&current_number={iCoin}");

    public static void ConsumeCurrencyReport(int value, CurrencyFields.ConsumeSources source, int iCoin) =>
        Send(Tables.ConsumeCurrencyReport, $"number_new={value}&consume_source={(int)source}&current_number={iCoin}");

    public static void EquipLineInterfaceReport(LevelBase? level, string action)
    {
        // Without a focused level the comparison with true fails and gives "1". States other than
        // these two leave the field empty.
        var scene = GameController.Instance.CurrentState switch
        {
            GameState.LEVEL_PICK => LevelsButtonsController.FocusedLevel.OrNull()?.StartingFromCheckpoint == true ? "2" : "1",
            GameState.HEAD_STORE => "3",
            _ => "",
        };
        Send(Tables.EquipLineReport, level,
            $"line_name={SkinName}&scene={scene}&action={action switch { Actions.InterfaceDisplay => 1, Actions.EquipLineButtonClick => 2, _ => 0 }}");
    }

    public static void LineSkinUnlockReport(UnlockLineSource unlockType, int LinesCount, string lineName)
    {
        // Unlike most lookups here, the fallback is 1, not 0.
        var scene = GameController.Instance.CurrentState switch { GameState.HEAD_STORE => 2, GameState.LUCKY_BOX => 3, _ => 1 };
        var source = unlockType switch { UnlockLineSource.Coins => LineSkins.CoinsToPurshase, UnlockLineSource.LuckyBox => LineSkins.LuckyBox, _ => "" };
        Send(Tables.LineSkinsReport, $"scene={scene}&line_source={source}&line_name={lineName}&line_number={LinesCount}");
    }

    /// <summary>Reports the window of the lucky box. The field for the action stays empty.</summary>
    public static void LuckyBoxUIReport(string actionId, bool adAvailable) => Send(Tables.LuckyBoxUIReport, $"action=&ad_avaible={adAvailable}");

    /// <summary>Reports an event on a screen of the lucky box. `location` is the position of the prize that was drawn; 0 if there is none.</summary>
    public static void ReportLuckyBox(int scene, int action, int location, int ad) => Send(Tables.LuckyBoxOpenReport,
        $"scene={scene}&action={action}&lucky_source=0&item_prize={location}&item_reward=1&"
        + $"reward_times={Store.GetInt(LuckyBoxLotteryManager.GoodRewardsKey, 0)}&ad_avaible={ad}");

    /// <summary>
    /// The empty interpolated string is needed because a plain string does not convert to
    /// ReportFields. Joined later trims the "&amp;" left after the time.
    /// </summary>
    public static void LuckyBoxCloseReport() => Send(Tables.LuckyBoxCloseReport, $"");
}
