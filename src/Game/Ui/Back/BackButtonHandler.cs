namespace Segno.Game;

/// <summary>Handles the back key. The key can pause a run, close the loading page, or run an action that was added with <see cref="Add"/>.</summary>
public sealed class BackButtonHandler : Component
{
    private static BackActions Actions => BackActions.Instance;

    /// <summary>Puts the action on top of the stack. The action stays in the stack until <see cref="Remove"/> is called.</summary>
    public static void Add(Action action) => Actions.Stack.Add(action);

    public static void Remove(Action action) => Actions.Stack.Remove(action);

    /// <summary>Adds an action that runs when the player presses the back key, except during gameplay. It runs even after <see cref="BlockBackButton"/>.</summary>
    public static void AddBackEveryOne(Action action) => Actions.EveryPress.Add(action);

    public static void RemoveBackEveryOne(Action action) => Actions.EveryPress.Remove(action);

    public static void BlockBackButton() => Actions.IsBlocked = true;

    public static void ActiveBackButton() => Actions.IsBlocked = false;

    protected override void Update()
    {
        if (!Input.BackDown) return;
        if (GameController.Instance.CurrentState == GameState.GAMEPLAY)
        {
            LevelsController.INSTANCE.CurrentLevel.OrNull()?.PauseLevelIfStarted();
            return;
        }

        // Take the list before the newest action runs, because a screen that this action opens must wait for the next press.
        var everyPress = Actions.EveryPress.ToArray();
        if (LoadingPage.Instance is { isLoadingOpening: true } page) page.Hide();
        else if (!Actions.IsBlocked && !FadeAnimator.HidesScreen) Invoke();
        foreach (var action in everyPress)
            if (Actions.EveryPress.Contains(action)) Try(action);
    }

    // Runs the newest action that does not belong to a covered button, otherwise the newest of all. Without any action, opens the exit page in the menu.
    private static void Invoke()
    {
        if (Actions.Stack.Count > 0) Try(Actions.Stack.FindLast(static action => action.Target is not BackButton { IsCovered: true }) ?? Actions.Stack[^1]);
        else if (GameController.Instance.CurrentState == GameState.MENU) GameController.Instance.ChangeState(GameState.EXIT_GAME);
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
