namespace Segno.Game;

/// <summary>Gives the back key to the loading page, else to the newest screen that wants it; in a run it pauses.</summary>
public sealed class BackButtonHandler : Component
{
    private static BackActions Actions => BackActions.Instance;

    /// <summary>The action stays on top until somebody removes it.</summary>
    public static void Add(Action action) => Actions.Stack.Add(action);

    public static void Remove(Action action) => Actions.Stack.Remove(action);

    /// <summary>Runs at every press outside runs, also while the others are blocked.</summary>
    public static void AddBackEveryOne(Action action) => Actions.EveryPress.Add(action);

    public static void RemoveBackEveryOne(Action action) => Actions.EveryPress.Remove(action);

    public static void BlockBackButton() => Actions.IsBlocked = true;

    public static void ActiveBackButton() => Actions.IsBlocked = false;

    protected override void Update()
    {
        if (!Input.BackDown) return;
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY)
        {
            LevelsController.INSTANCE.CurrentLevel.OrNone()?.PauseLevelIfStarted();
            return;
        }

        if (LoadingPage.Instance is { isLoadingOpening: true } page) page.Hide();
        else if (!Actions.IsBlocked && !FadeAnimator.HidesScreen) Invoke();
        BackEveryOne();
    }

    // A screen may ask for the key once more while another one lies over it.
    private static void Invoke()
    {
        if (Actions.Stack.Count > 0) Try(Actions.Stack.FindLast(static action => action.Target is not BackButton { IsCovered: true }) ?? Actions.Stack[^1]);
        else if (GameController.Instance.CurrentState == GameState.MENU) GameController.Instance.ChangeState(GameState.EXIT_GAME);
    }

    // An action may remove itself.
    private static void BackEveryOne()
    {
        foreach (var action in Actions.EveryPress.ToArray()) Try(action);
    }

    private static void Try(Action action)
    {
        try { action(); }
        catch (Exception exception) { Log.Error("Exception : " + exception.Message); }
    }

    private sealed class BackActions : Singleton<BackActions>
    {
        public List<Action> Stack { get; } = [];
        public List<Action> EveryPress { get; } = [];
        public bool IsBlocked { get; set; }
    }
}
