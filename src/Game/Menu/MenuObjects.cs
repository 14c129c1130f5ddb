/*
 * Build creates the menu in one pass: the controllers, then the screens and tabs, then the fade
 * and the loading page, which both hang under the covers instead of the menu's own parents. The
 * helpers build a small tree of nodes each and hand the finished nodes to the component that
 * drives them. Nothing is kept here, so a second call would add a second set of everything.
 */
namespace Segno.Game;

/// <summary>Creates the permanent screens of the menu, the loading page and the fade.</summary>
public static class MenuObjects
{
    public static void Build(MainScene scene)
    {
        scene.Controllers.Add<BackButtonHandler>();
        scene.Controllers.Add<RunKeys>();
        scene.Controllers.Add<ScrollRectTolerance>(static tolerance =>
            tolerance.activeStates = [GameState.MENU, GameState.HEAD_STORE, GameState.SCORE_PANEL, GameState.MATCH]);
        scene.Controllers.Add<MenuColorsController>(static colors => colors.currentColors = MenuColors.All);
        var carousel = scene.Controllers.Add<LevelsButtonsController>();

        // The carousel is added before its panel exists, so mainPanel is assigned only here, from
        // the animation on the new main panel's object.
        carousel.mainPanel = MainPanel.Make(scene.MenuScreens).SceneObject.Get<UiAnimation>();
        CharactersBar.Make(scene.MenuScreens);
        BeforePlayButtonsController.Make(scene.MenuScreens);
        MenuTabs.Build(scene.MenuParent);
        LevelHighlightController.Make(scene.MenuScreens);

        AddFade(scene.Covers);
        AddLoadingPage(scene.Covers);
    }

    private static void AddFade(SceneObject covers)
    {
        var cover = covers.AddBox("Fade", Color.Clear);
        cover.SceneObject.RectTransform.Stretch();
        cover.SceneObject.Add<FadeAnimator>();
    }

    // Adds one of the small diamonds that pulse while the loading page is open.
    private static Image AddDiamond(SceneObject parent)
    {
        var diamond = parent.AddBox("Diamond", Style.Text).Sized(26, 26);
        // Turns the square onto a corner. Its width of 26 becomes a diagonal of about 37, so the
        // diamond looks wider than its size says.
        diamond.Transform.LocalEulerAngles = new(0, 0, 45);
        return diamond;
    }

    /// <summary>
    /// Nests three levels: the page carries LoadingPage, the content fades as a whole through its
    /// UiAnimation, and the view has its own CanvasGroup. LoadingPage thus gets two separate
    /// handles, one for the content and one for the view inside it.
    /// </summary>
    private static void AddLoadingPage(SceneObject covers)
    {
        var page = covers.AddNode("LoadingPage");
        page.RectTransform.Stretch();
        var content = page.AddNode("Content").Add<UiAnimation>();
        content.SceneObject.RectTransform.Stretch();
        content.fadeInOut = true;
        content.ShowHideDuration = Style.Normal;
        var view = content.SceneObject.AddNode("View");
        view.RectTransform.Stretch();
        var background = view.AddBox("Background", Color.Clear);
        background.SceneObject.RectTransform.Stretch();
        var steps = view.AddRow(28).At(UiKit.Bottom, 0, 150).SceneObject;
        page.Add<LoadingPage>(loading =>
        {
            loading.contentAnim = content;
            loading.background = background;
            loading.view = view.Add<CanvasGroup>();
            loading.loadingAnimContent = steps.Transform;
            // The diamonds are created here as children of the row that loadingAnimContent also
            // points to. The range sets their number, 3.
            loading.loadingImgs = [.. Enumerable.Range(0, 3).Select(_ => AddDiamond(steps))];
            loading.FadeSpeed = 3;
        });
    }
}
