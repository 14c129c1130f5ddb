/*
 * Assembles objects of the main scene in code. Build adds the controllers to one scene object and
 * fills their authored properties in callbacks, then adds the interface sound, the splash panel,
 * the shade and the parts of the battle canvas. AddPauseButton makes the last of these, a button
 * that is tied to the gameplay state.
 */
using static Segno.Game.SystemLanguage;

namespace Segno.Game;

/// <summary>Builds objects of the main scene, such as the game's controller and the start-up screen.</summary>
public static class CoreObjects
{
    public static void Build(MainScene scene)
    {
        scene.Controllers.Add<Controller>(controller =>
        {
            controller.panelParent = scene.PanelParent;
            controller.menuParent = scene.MenuParent;
            controller.canvaScaler = scene.InterfaceCanvas.Get<Canvas>()!;
            controller.battleCanvaScale = scene.BattleCanvas.Get<Canvas>()!;
            // The number of this level is a term of VersionIterationID, which ends the preference
            // key of the new-level prompt. A changed sum gives a new key, so the prompt is queued
            // once more for players who have already had it.
            controller.NewLevelName = LevelInAppName.Desert;
            controller.normalFont = Font.Default;
            controller.ArialLanguages = [Japanese, Korean, ChineseSimplified, ChineseTraditional, Arabic, Hebrew];
            // Enum.Parse throws if the translator's name for a language is not a member of
            // SystemLanguage, so each entry of LanguagePanel.Languages needs a matching member.
            controller.SupportedLanguages = [.. LanguagePanel.Languages.Select(static language =>
                Enum.Parse<SystemLanguage>(Translator.NameOf(language.Code)))];
        });
        var switches = scene.Controllers.Add<GameConfigController>(static config => config.basicTime = "");
        scene.Controllers.Add<XMLParsing>(parsing => parsing.gameConfig = switches);
        scene.Controllers.Add<EventSystemController>();
        scene.Controllers.Add<QuorvixSDKController>();
        SoundObjects.BuildInterface(scene.Controllers);
        HeadphonesSplashPanel.Build(scene);
        PanelShade.Afterglow.Make(scene.PanelParent);
        scene.MenuScreens.Add<DisableInGameplay>();
        FogScreenEffect.Add(scene.BattleCanvas);
        AddPauseButton(scene.BattleCanvas);
    }

    private static void AddPauseButton(SceneObject canvas)
    {
        var place = canvas.AddNode("Pause");
        place.RectTransform.Stretch();
        // The object must be active at first. Otherwise the activator would not listen for the state that shows the button.
        place.Add<SceneObjectStateActivator>(activator => activator.statesToActivate.Add(GameState.GAMEPLAY));
        var pause = place.Add<AndroidButton>();
        var button = place.AddIconButton(Icon.Pause, pause.SetPause, color: Style.Glass).At(UiKit.TopRight, -Style.Margin / 2, -Style.Margin / 2);
        // The animation belongs to the button's own object, while the activator sits on the
        // parent. PauseButtonEntrance receives this animation, not the button itself.
        var entrance = button.SceneObject.Add<UiAnimation>(static entrance => (entrance.fadeInOut, entrance.ShowHideDuration) = (true, Style.Normal));
        place.Add<PauseButtonEntrance>(part => part.button = entrance);
    }
}
