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
        card.AddPicture(Icon.Brush, Style.Accent);
        card.AddText("LuckyBoxskin1");
        card.AddMain("Open", window.OnEnterSkinActivity);
        card.AddClose();
        return window.SceneObject;
    }
}
