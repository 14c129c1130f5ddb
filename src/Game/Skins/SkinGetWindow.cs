/*
 * Builds a card with the picture of the jester skin, whose main button replaces this window with
 * `SKIN_CLOWN_PANEL`.
 */
namespace Segno.Game;

/// <summary>Announces a new skin. The button opens the page of the jester's medal.</summary>
public sealed class SkinGetWindow : Component
{
    public void OnEnterSkinActivity()
    {
        GameController.Instance.CloseState(GameState.SKIN_GET_WINDOW, true);
        GameController.Instance.ChangeState(GameState.SKIN_CLOWN_PANEL, false);
    }

    [Template("Prefab/Tower/SkinGetWindow")]
    private static SceneObject Make()
    {
        var window = UiKit.MakePanel<SkinGetWindow>("SkinGetWindow", GameState.SKIN_GET_WINDOW);
        var card = new Card(window, "New look");
        var space = card.AddAward();
        // Without the controller or an entry for this skin, the award space stays empty, but the
        // text and both ways out of the card are still added.
        if (LineCustomizationController.Instance?.GetLineParams(LineCustomizationNames.Jester).OrNull() is { } look)
            RewardSlot.Load(RewardSlot.Add(space, 1.2f), look.ThumbnailPath);
        card.AddText("LuckyBoxskin1");
        card.AddMain("Open", window.OnEnterSkinActivity);
        card.AddClose();
        return window.SceneObject;
    }
}
