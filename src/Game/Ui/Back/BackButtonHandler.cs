namespace Segno.Game;

/// <summary>Handles the back key. The key can pause a run, close the loading page, or run an action that was added with <see cref="Add"/>.</summary>
public sealed class BackButtonHandler : Component
{
    // The maximum time in seconds between the two presses of a double press.
    private const double DoublePress = 0.3;

    // The time in seconds of the last press that was not ignored, and the state of the game before that press.
    private (double Time, GameState State) last = (double.NegativeInfinity, default);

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
        var state = GameController.Instance.CurrentState;
        // The second press of a double press must not act on the screen that the first press has opened.
        if (Clock.RealTime < last.Time + DoublePress && state != last.State) return;
        last = (Clock.RealTime, state);
        if (state == GameState.GAMEPLAY)
        {
            LevelsController.INSTANCE.CurrentLevel.OrNull()?.PauseLevelIfStarted();
            return;
        }

        if (LoadingPage.Instance is { isLoadingOpening: true } page) page.Hide();
        else if (!Actions.IsBlocked && !FadeAnimator.HidesScreen) Invoke();
        BackEveryOne();
    }

    // Runs the newest action that does not belong to a covered button, otherwise the newest of all. Without any action, opens the exit page in the menu.
    private static void Invoke()
    {
        if (Actions.Stack.Count > 0) Try(Actions.Stack.FindLast(static action => action.Target is not BackButton { IsCovered: true }) ?? Actions.Stack[^1]);
        else if (GameController.Instance.CurrentState == GameState.MENU) GameController.Instance.ChangeState(GameState.EXIT_GAME);
    }

    // An action may remove itself, so the loop runs over a copy.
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
