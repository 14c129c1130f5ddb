/*
 * Looks at the running game at intervals and reports conditions that have lasted too long. Watch
 * asks each StuckCheck in turn; for those marked MayWait, EndsByTrying first presses whatever
 * could lead on. Only a condition that outlasts this is reported, with the diary and the state of
 * all controls, and then the game starts again. The checks share lastState, the screen at the last
 * completed look.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// Checks for faults that do not appear in the log. For a new check, add a line to `MakeVigils`.
internal sealed partial class RandomGame
{
    private const int FramesBetweenLooks = 15;
    private const float TimeForAnswer = 2.5f;
    private const double MaxLead = 0.1;

    private readonly StuckCheck[] vigils;
    private GameState lastState;
    private int framesToLook;
    private bool isTryingAll;

    // Whether the song of the current run is too quiet, or does not fit the position of the line.
    private static bool IsSongApart
    {
        get
        {
            // With time stopped or the line not started, there is no position to compare.
            if (State != GameState.GAMEPLAY || Clock.TimeScale == 0 || GameCharacter.Instance is not { Started: true } line) return false;
            if (LevelsController.INSTANCE.CurrentLevel.OrNull() is not { IsRunCompleted: false } level) return false;
            if (level.LevelSoundtrackObject.OrNull() is not { } song) return false;
            // The player latency is expected and taken off first. With a latency of 0.2, a song at
            // 10.25 and a line at 10 differ by 0.05, which passes; a song at 10.35 gives 0.15,
            // which does not.
            return song.Volume < 0.5f || Math.Abs(MusicPlayer.ExactPosition(song.MusicID) - line.CurrentTime - AudioCalibration.PlayerLatency) > MaxLead;
        }
    }

    /// <summary>
    /// Conditions with State == lastState are false at the first look after a change of screen,
    /// because Watch updates lastState only after asking all checks.
    /// </summary>
    private StuckCheck[] MakeVigils() =>
    [
        new("The song is not with the line", 2, static () => IsSongApart),
        new("Something is held that was let go", 1, () => Input.PointerHeld && !hands.IsHolding),
        new("Nothing can be pressed", 20, static () => !IsRunning && FindControls().Count == 0),
        new("The menu has no buttons", 8, static () => State == GameState.MENU && FindControls().Count == 0),
        new("Time stands still", 40, static () => Clock.TimeScale == 0 && State != GameState.PAUSE) { MayWait = true },
        new("No way leads on", 40, () => !IsRunning && State == lastState) { MayWait = true },
        new("A run does not end", 300, () => IsRunning && State == lastState) { MayWait = true },
        new("The menu is out of reach", 1800, static () => State != GameState.MENU),
    ];

    /// <summary>
    /// Forgets what was observed so far. In any state but LAUNCH, the next look then comes without
    /// the usual delay.
    /// </summary>
    private void BeginToWatch()
    {
        lastState = GameState.LAUNCH;
        foreach (var vigil in vigils) vigil.Reset();
    }

    private void Watch()
    {
        // A change of screen is looked at immediately, otherwise every 15th call counts. During
        // attempts Watch does nothing, so they cannot set off further attempts.
        if (App.IsPaused || isTryingAll || --framesToLook > 0 && State == lastState) return;
        if (State != lastState) report.Visit(State);
        framesToLook = FramesBetweenLooks;
        foreach (var vigil in vigils)
        {
            // The attempts run only once the check has struck, since they press real controls and
            // change the game.
            if (!vigil.Look(report) || vigil.MayWait && EndsByTrying(vigil)) continue;
            Report($"{vigil.Trouble} in {State}", [.. vigil.Cause, "...", .. report.Diary, .. ExplainControls()]);
            StartAgain(closesWell: false);
            return;
        }

        lastState = State;
    }

    /// <summary>
    /// Reads the live scene, so the report must collect these lines before the game starts again.
    /// </summary>
    private static IEnumerable<string> ExplainControls() =>
        World.FindAll<Control>().Select(static control => $"{control.SceneObject.Path} {ScreenFinder.ObstacleOf(control.SceneObject) ?? "can be pressed"}");

    /// <summary>
    /// Returns whether one of the attempts ended the condition. Meanwhile lastState stays fixed, so
    /// moving to another screen counts as a way on.
    /// </summary>
    private bool EndsByTrying(StuckCheck vigil)
    {
        isTryingAll = true;
        report.Note("tries all that there is");
        // Any stops at the first attempt that helps, so later ones are not even prepared.
        var hasEnded = Attempts().Any(attempt =>
        {
            attempt();
            for (var end = report.Time + TimeForAnswer; report.Time < end && vigil.Lasts;) Step();
            return !vigil.Lasts;
        });
        isTryingAll = false;
        // Starts the check anew in either case, so old waiting time does not count again.
        vigil.Reset();
        return hasEnded;
    }

    /// <summary>
    /// Runs lazily: the controls are searched only after Escape has failed, and each is examined
    /// again just before its turn, because earlier presses may have destroyed or covered it.
    /// </summary>
    private IEnumerable<Action> Attempts()
    {
        // First only waits, so that all held keys and buttons are released.
        yield return static () => { };
        yield return () => Press(Key.Escape, 3);
        foreach (var control in FindControls())
            if (control != null && ScreenFinder.ObstacleOf(control) is null) yield return () => Press(control, 3);
        yield return () => Press(Middle, "the middle", 3);
        // Presses Escape twice, because the first press may only close a screen that the previous attempt opened.
        yield return () => Press(Key.Escape, 3);
        yield return () => Press(Key.Escape, 3);
    }
}
