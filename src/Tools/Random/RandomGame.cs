using Segno.Desktop;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// Plays the game with random input that a seed determines. Checks that each screen lets the player continue and that nothing is lost.
/// </summary>
internal sealed partial class RandomGame : IDisposable
{
    private const float FrameTime = 1f / 60;

    // The longest processor time of a frame in seconds.
    private const double LongestFrame = 1;

    // The number of frames that run before a power cut, so that the game can store what the player has just earned.
    private const int FramesToStore = 4;

    private readonly string folder = Directory.CreateTempSubdirectory("segno-random").FullName;
    private readonly Random random;
    private readonly RandomReport report;
    private readonly string? pictures;
    private readonly HiddenGraphics? graphics;

    private HeadlessHost host = null!;
    private RandomHands hands = null!;
    private ScriptedPlayer steersman = null!;
    private DateTime today = HeadlessHost.FirstDay;
    private bool isLeftToSteersman;

    public RandomGame(int seed, RandomReport report, string? pictures)
    {
        random = new(seed);
        this.report = report;
        this.pictures = pictures;
        if (pictures is not null) graphics = new(Sizes.Max(static size => size.Width), Sizes.Max(static size => size.Height));
        (deeds, vigils) = (MakeDeeds(), MakeVigils());
        Begin();
    }

    private static GameState State => GameController.Instance.CurrentState;

    private static bool IsRunning => State is GameState.GAMEPLAY or GameState.TAP_TO_PLAY;

    public void Play(double seconds)
    {
        while (report.Time < seconds)
        {
            if (IsRunning && isLeftToSteersman && random.Next(8) > 0)
            {
                Pass(5);
                continue;
            }

            ChooseDeed();
            // Mostly waits before the next action. Without this pause, several things happen within one frame.
            if (random.Next(6) > 0) Pass(NextPause());
        }
    }

    public void Dispose()
    {
        host.Dispose();
        graphics?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    private void Begin()
    {
        var options = WholeGame.Options(ProjectFolder.Path("content"), folder);
        var (width, height) = host is null ? Sizes[0] : (Screen.Width, Screen.Height);
        options = options with { Assemblies = [.. options.Assemblies, typeof(RandomGame).Assembly], Seed = random.Next(), StartTime = today };
        host = new(options, width, height) { FramesPerPicture = CourseHost.FramesPerPicture };
        host.DrawWith(graphics);
        Log.Listener = (line, isFault) =>
        {
            if (LogLines.TellsOfMissingScreen(line)) report.NoteMissing(line);
            else if (LogLines.TellsOfTrouble(line, isFault)) Report(line);
        };
        hands = new(host);
        isTradeKnown = false;
        BeginToWatch();
        LevelBase.LevelStarted += _ => ChooseSkill();
        LevelBase.LevelHeroKilled += _ => MashAndLeave();
        LevelBase.LevelReached100Event += _ => MashAndLeave();
        GameController.Instance.StateChanged += (state, _) =>
        {
            report.Add("is now open");
            LeaveWindowSoon();
            if (state != GameState.GAMEPLAY) Mash();
        };
        SegnoGame.Start();
        steersman = World.Add(new("ScriptedPlayer")).Add<ScriptedPlayer>();

        void MashAndLeave()
        {
            LeaveWindowSoon();
            Mash();
        }
    }

    // In half of the runs, the random player mostly leaves the line to the automatic steering, so that some runs reach the end.
    private void ChooseSkill()
    {
        isLeftToSteersman = random.Next(2) == 0;
        steersman.IsEnabled = isLeftToSteersman || random.Next(3) > 0;
        (steersman.TakesDiamonds, steersman.HumanError) = (random.Next(2) == 0, random.Next(3) == 0 ? 0.04f : 0);
    }

    private void StartAgain(bool closesWell)
    {
        var before = Belongings.Take();
        // A power cut during a run also loses the gains of that run, so no loss is reported then.
        var isCutShort = !closesWell && LevelsController.INSTANCE.CurrentLevel.OrNull() is { IsPlaying: true };
        if (closesWell) host.Close();
        else host.Step(FramesToStore);
        today += TimeSpan.FromSeconds(Clock.RealTime) + TimeAway();
        Begin();
        for (var i = 0; i < 60 && !PluginManager.IsPluginManagerReady; i++) Step();
        if (!isCutShort && before.FindLossIn(Belongings.Take()) is { } loss) Report($"Lost by {(closesWell ? "closing" : "a power cut")}: {loss}");
    }

    // Returns how long the player stays away: from seconds to days. A negative time sets the clock back.
    private TimeSpan TimeAway() => random.Next(10) switch
    {
        < 5 => TimeSpan.FromSeconds(random.Next(60)),
        < 7 => TimeSpan.FromMinutes(random.Next(600)),
        < 9 => TimeSpan.FromHours(random.Next(100)),
        _ => -TimeSpan.FromHours(random.Next(30)),
    };

    // Returns a random pause in seconds. Long pauses are more frequent in a steered run, so that the line gets further.
    private float NextPause() =>
        random.Next(IsRunning && steersman.IsEnabled ? 2 : 12) == 0 ? random.NextSingle() * 8 : random.NextSingle() * random.NextSingle();

    private void Pass(float seconds)
    {
        for (var frames = (int)(seconds / FrameTime); frames >= 0; frames--) Step();
    }

    private void Step()
    {
        // Planned input waits until the window is in front again.
        if (!App.IsPaused) hands.Step();
        if (graphics is not null) graphics.IsWatched = false;
        var start = ProcessorTime.OfThread;
        host.Step();
        if (ProcessorTime.OfThread - start > LongestFrame) Report($"A frame takes more than {LongestFrame} s in {State}");
        report.Time += FrameTime;
        WatchTrade();
        if (host.WantsToQuit)
        {
            report.Note("the game ends");
            StartAgain(closesWell: true);
        }

        Watch();
    }

    private void Report(string trouble, IReadOnlyList<string>? cause = null)
    {
        if (!report.Tell(trouble, cause ?? report.Diary) || graphics is null) return;
        graphics.IsWatched = Painter.IsSeen = true;
        Painter.Show();
        var picture = new Texture(Screen.Width, Screen.Height);
        graphics.Read(null, picture.Pixels);
        var file = Path.Combine(Directory.CreateDirectory(pictures!).FullName, $"{report.Seed}-{report.Troubles} {State}.png");
        File.WriteAllBytes(file, picture.ToPng());
        Console.WriteLine("  " + file);
    }
}
