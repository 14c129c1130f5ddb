/*
 * Drives a headless copy of the game through one simulated evening per day. `Live` starts the game
 * with `Begin`, then lets frames run during a level and calls `Act` on all other screens until the
 * evening's minutes are used up. `Begin` also subscribes `BeginRun` and `EndRun` to the level
 * events, which keep the book, the player's skill and the per-run memory up to date. Game time
 * advances through `Step`, so the book sees the state after each frame.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Simulates a player over a number of days. The player starts the game each evening, plays songs and tries everything else that is attractive.</summary>
internal sealed partial class Life : IDisposable
{
    private const int FrameRate = 30;
    private const int FramesPerPicture = 120;

    // The longest time in seconds that the player may need to reach the next run. A longer time is reported, unless the player waits for energy.
    private const double MaxWay = 180;

    private static readonly DateTime FirstEvening = new(2026, 1, 5, 18, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// Holds the game's saved files. It outlives each host, so progress carries over from one
    /// evening to the next and across a kill.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("segno-life").FullName;
    private readonly Habits habits;
    private readonly LifeBook book;
    private readonly bool hasMishaps;
    private readonly Random random;
    /// <summary>
    /// Earlier tries by level name. They are kept for all days, so the player's error keeps
    /// shrinking.
    /// </summary>
    private readonly Dictionary<string, int> tries = [];
    private HeadlessHost? host;
    private ScriptedPlayer steersman = null!;
    private double lastRun;
    private bool isRevived;
    private double? waitsSince;
    private DateTime start;
    /// <summary>
    /// Seconds played this evening before the latest start; 0 unless the game was killed.
    /// </summary>
    private double playedBefore;

    public Life(Habits habits, int seed, bool hasMishaps, LifeBook book)
    {
        this.habits = habits;
        this.hasMishaps = hasMishaps;
        this.book = book;
        random = new(seed);
    }

    // Seconds of play this evening.
    private double Evening => playedBefore + Clock.RealTime;

    private static GameState State => GameController.Instance.CurrentState;

    private static Vector2 Middle => new Vector2(Screen.Width, Screen.Height) / 2;

    public void Live(int days)
    {
        for (var day = 0; day < days; day++)
        {
            book.BeginDay();
            Begin(ChooseEvening(FirstEvening.AddDays(day)), played: 0);
            // `Act` may kill the game and replace `host` midway. The evening still ends on time,
            // because `Begin` receives the seconds already played.
            while (Evening < habits.Minutes * 60)
            {
                if (State == GameState.GAMEPLAY) Step();
                else Act();
            }

            book.EndDay();
            host!.Close();
        }
    }

    public void Dispose()
    {
        host?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Begin(DateTime evening, double played, bool wasKilled = false)
    {
        book.Begin(wasKilled);
        (start, playedBefore) = (evening, played);
        var options = WholeGame.Options(ProjectFolder.Path("content"), folder);
        // The game's seed comes from the same generator as the player's choices, so an additional
        // draw anywhere changes everything after it.
        options = options with { Assemblies = [.. options.Assemblies, typeof(Life).Assembly], Seed = random.Next(), StartTime = evening };
        host = new(options) { FrameTime = 1.0 / FrameRate, FramesPerPicture = FramesPerPicture };
        Log.Listener = (line, isFault) =>
        {
            if (LogLines.TellsOfTrouble(line, isFault)) book.Tell(line);
        };
        LevelBase.LevelStartFromSavePosition += (_, _) => isRevived = true;
        LevelBase.LevelStarted += BeginRun;
        LevelBase.LevelExit += EndRun;
        SegnoGame.Start();
        steersman = World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>(static player => player.LargestError = float.PositiveInfinity);
        Pass(1);
        lastRun = 0;
        waitsSince = null;
        visit = 0;
        runsSinceMenu = 0;
        // After a kill the same evening goes on, so the player still remembers which controls were
        // pressed.
        if (!wasKilled) seen.Clear();
        book.BeginWay(Way.FromStart);
    }

    private void EndRun(LevelBase level)
    {
        (lastRun, hasFallen) = (Clock.RealTime, true);
        book.BeginWay(level.PercentInfo.ActualPercent < 100 ? Way.FromFall : Way.FromEnd);
        book.Note($"{level.Name} ends at {level.PercentInfo.ActualPercent} %");
    }

    private void BeginRun(LevelBase level)
    {
        if (waitsSince is { } start) book.AddWait(Clock.RealTime - start);
        waitsSince = null;
        // A continued run is no new try: it keeps the error, the diamond choice and the pressed
        // controls of the run that fell.
        if (isRevived)
        {
            isRevived = false;
            book.AddRevive();
            return;
        }

        book.AddRun();
        book.EndWay();
        runsSinceMenu++;
        // The count excludes this try, so the first uses `FirstError`. For the casual player the
        // error is 0.075 s, then 0.045 + 0.03 * 0.9 = 0.072 s.
        var count = tries.GetValueOrDefault(level.Name);
        tries[level.Name] = count + 1;
        (steersman.HumanError, steersman.TakesDiamonds) = (habits.ErrorAfter(count),
            level.LevelInAppName == SongOfDay || random.NextDouble() < habits.Diamonds);
        pressed.Clear();
        answers.Clear();
        book.Note($"plays {level.Name}, try {count + 1}");
    }

    private void Pass(double seconds)
    {
        // Fractions of a frame are dropped; 0.7 seconds make 21 steps.
        for (var frames = (int)(seconds * FrameRate); frames > 0; frames--) Step();
    }

    private void Step()
    {
        host!.Step();
        book.Take(State);
    }
}
