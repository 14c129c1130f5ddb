using System.Globalization;

namespace Segno.Game;

/// <summary>Shows the two places where progress can be kept: the player's account as a cloud, and this computer.</summary>
internal static class SavedGamesView
{
    private const float Height = 460;
    private const float HeightWithDetails = 480;
    private const float Distance = 152;
    private const float Unit = 58;
    private const float Ground = 50;

    /// <param name="card">The card gets a new area for the view.</param>
    /// <param name="isComputerEmpty">Shows this computer without colours.</param>
    public static void Add(Card card, bool isComputerEmpty = false)
    {
        var stage = card.AddSubject(Height);
        AddAccount(stage, Ground);
        var computer = AddComputer(stage, Ground);
        if (isComputerEmpty) computer.Drain();
    }

    /// <summary>Adds the view with the date and the coins of both saved games.</summary>
    public static void AddWithDetails(Card card)
    {
        const float raise = 50;
        var stage = card.AddSubject(HeightWithDetails);
        AddAccount(stage, Ground - raise);
        AddComputer(stage, Ground - raise);
        foreach (var isOfAccount in new[] { true, false }) AddDetails(stage, isOfAccount);
    }

    private static float PlaceOf(bool isOfAccount) => isOfAccount == Translator.rightToLeft ? Distance : -Distance;

    private static void AddAccount(SceneObject stage, float lower) => AddIsland(stage, lower, true).AddCloud(new(0, 0.7f, 0)).Float(0.1f, 3);

    private static SceneObject AddComputer(SceneObject stage, float lower) => AddIsland(stage, lower, false).AddComputer(default);

    private static SceneObject AddIsland(SceneObject stage, float lower, bool isOfAccount)
    {
        var model = stage.AddScene(Unit, lower, PlaceOf(isOfAccount));
        model.AddIsland(default, new(3, 3));
        return model;
    }

    private static void AddDetails(SceneObject stage, bool isOfAccount)
    {
        var (saved, coins) = QVXSave.Instance.Describe(isOfAccount);
        var column = stage.AddColumn(8).At(UiKit.Bottom, PlaceOf(isOfAccount), 6).SceneObject;
        if (saved != default) column.AddLabel(saved.ToString("d", CultureInfo.CurrentCulture), Style.Small).Within(2 * Distance - 20);
        var row = column.AddRow(12).SceneObject;
        row.AddIcon(Icon.Coin, 40, Style.Coin);
        row.AddLabel(coins.ToString("N0", CultureInfo.CurrentCulture), Style.Small, bold: true);
    }
}
