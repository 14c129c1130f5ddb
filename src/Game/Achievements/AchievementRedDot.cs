namespace Segno.Game;

/// <summary>The red dot on the menu's medal tab. It shows that the tab is new, or that a reward can be taken.</summary>
public sealed class AchievementRedDot : Component
{
    private const string SeenKey = "isHaveShowMatchRedDot";

    [Authored] private SceneObject redDot = null!;

    /// <summary>Keeps the images of the medals in memory. Reading them when their page opens would delay its first frame.</summary>
    internal BackgroundJob<Sprite?[]>? Images { get; private set; }

    public static AchievementRedDot? Instance => SceneSingleton<AchievementRedDot>.Instance;

    public void Refresh() =>
        redDot.IsActive = !PlayerDataStore.Instance.GetBool(SeenKey, false) || LevelAchievementController.Instance.HasMedalToClaim();

    /// <summary>Called when the player presses the tab: hides the dot.</summary>
    public void OnClickIcon()
    {
        PlayerDataStore.Instance.SetBool(SeenKey, true);
        redDot.IsActive = false;
        MedalTexts.Report("Click of the button", "ClickMedalTabBtn");
    }

    protected override void Awake() => SceneSingleton<AchievementRedDot>.Register(this);

    protected override void OnEnable() => MedalTexts.Report("UI show", "ShowMedalTabBtn");

    protected override void Start()
    {
        Listen(LevelAchievementController.Instance.onInitComplete, Refresh);
        Listen(LevelAchievementController.Instance.onInitComplete, LoadImages);
        Listen(GameController.Instance.StateChanged, (state, _) =>
        {
            if (state == GameState.MENU) Refresh();
        });
        if (SceneObject.FindAbove<Button>() is { } entrance) Listen(entrance.Clicked, OnClickIcon);
        Refresh();
        LoadImages();
    }

    private void LoadImages() => Images = MedalTexts.LoadImages();

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("Dot");
        root.RectTransform.Size = default;
        root.Add<AchievementRedDot>(dot => dot.redDot = root.AddRedDot());
        return root;
    }
}
