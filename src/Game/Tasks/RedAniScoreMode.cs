namespace Segno.Game;

/// <summary>The red dot of the menu's task tab.</summary>
public sealed class RedAniScoreMode : Component
{
    [Authored] public SceneObject RedDotObj = null!;

    public static RedAniScoreMode? Instance => SceneSingleton<RedAniScoreMode>.Instance;

    /// <summary>Shows the dot until the player has seen the tasks once, and while points or rewards can be taken.</summary>
    public void CheckRedPoint()
    {
        var tasks = TaskController.Instance;
        RedDotObj.IsActive = !tasks.IsShowTaskSystemRedDot()
            || tasks.checkHaveFinishTaskMain() || tasks.checkHaveFinishTaskToday() || tasks.checkFinishNotGetReward();
    }

    protected override void Awake() => SceneSingleton<RedAniScoreMode>.Register(this);

    protected override void Start() => PluginManager.WhenReady(CheckRedPoint);

    protected override void OnDestroy() => PluginManager.PluginManagerIsReadyEvent -= CheckRedPoint;

    internal static SceneObject Make()
    {
        var root = SceneObject.Rect("Dot");
        root.RectTransform.Size = default;
        root.Add<RedAniScoreMode>(dot => dot.RedDotObj = root.AddRedDot());
        return root;
    }
}
