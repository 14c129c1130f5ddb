/*
 * Holds what the two pages share: rows for their lists, and the visibility of two buttons, which
 * Awake sets. The helpers that add a row return its object so that a page can keep it.
 */
namespace Segno.Game;

/// <summary>Base class of the settings page and of the player's own page.</summary>
public abstract class OptionsPanel : Component
{
    [Authored] public SceneObject adjustButton = null!;

    /// <summary>The button that leads to other games; null if there is none.</summary>
    [Authored] public SceneObject? moreGames;

    [SceneCallable] public void ClickPrivacy() => App.OpenAddress(GameUtils.PrivacyAddress);

    protected override void Awake()
    {
        adjustButton.IsActive = true;
        // The pattern also fails when there is no config controller, so the button is then hidden,
        // just as when isMoreGames is false.
        if (moreGames != null) moreGames.IsActive = GameConfigController.Instance is { isMoreGames: true };
    }

    private protected static SceneObject AddSound(SceneObject rows)
    {
        var row = rows.AddEntry(Icon.Music, "Audio sync").Row;
        row.MakeButton(static () => GameController.Instance.ChangeState(GameState.SYNCHRO_ADJUSTMENT));
        row.AddArrow();
        return row.SceneObject;
    }

    internal static SceneObject AddMoreGames(SceneObject rows)
    {
        var row = rows.AddEntry(Icon.Gamepad, "More games").Row;
        row.MakeButton(PluginManager.ShowMoreGames);
        row.AddArrow();
        return row.SceneObject;
    }

    /// <summary>
    /// Adds no row when the address is empty, and therefore returns nothing that a page could rely
    /// on.
    /// </summary>
    private protected void AddPrivacy(SceneObject rows)
    {
        if (GameUtils.PrivacyAddress.Length == 0) return;
        var row = rows.AddEntry(Icon.Lock, "Privacy policy").Row;
        row.MakeButton(ClickPrivacy);
        row.AddArrow();
    }
}
