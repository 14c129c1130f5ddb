using System.Globalization;
using Segno.Engine.Tests;

namespace Segno.Game.Tests;

/// <summary>
/// Tests that the position of the head matches the sound that is heard at that moment. The simulated device takes samples in steps, slightly late,
/// and its clock is too fast.
/// </summary>
public class HeardRunTests : RunTest
{
    private const int Rate = 48000;
    private const float SongLength = 16;

    private static readonly float[] Taps = [1.5f, 2.5f, 3.5f, 4.5f, 5.5f, 6.5f, 7.5f, 8.5f, 9.5f, 10.5f, 11.5f, 12.5f, 13.5f];

    private readonly List<(double Time, float Head)> heads = [];
    private readonly Random random = new(3);
    private SteppedSoundDevice device = null!;
    private double time;

    protected override ISoundDevice MakeSound() => device = new SteppedSoundDevice(lateness: 0.004, pace: 1.005);

    [Fact]
    public void TheWholeSong()
    {
        Begin(new TestCourse(15, Taps));
        RunToEnd();
        Check();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterPauses(bool isGuidedLevel)
    {
        Begin(new TestCourse(15, Taps));
        if (isGuidedLevel)
        {
            Level.UnlockINAPPName = LevelInAppName.PlayerGudie;
            // This step of the guide starts after a completed song.
            NewbieGuideController.Instance.ForceStep(null, GuideEnum.Guide_NextLevel);
        }

        for (var i = 0; i < 4; i++)
        {
            Frames(150);
            // This frame is not checked, because the device takes its samples only after the pause.
            Frame(isCounted: false);
            Level.PauseLevel(false);
            Frames(20, isCounted: false);
            Level.ResumeLevel(0);
            // These frames are not checked, because the device has not taken new samples yet.
            Frames(2, isCounted: false);
        }

        RunToEnd();
        Check();
    }

    [Fact]
    public void FromTheThirdFrameAfterAStall()
    {
        Begin(new TestCourse(15, Taps));
        Frames(300);
        Frame(0.3, isCounted: false);
        Frames(2, isCounted: false);
        RunToEnd();
        Check();
    }

    [Theory]
    [InlineData(60)]
    [InlineData(25)]
    public void FromTwoSecondsAfterAGapInTheSound(int rate)
    {
        Begin(new TestCourse(15, Taps));
        for (var i = 0; i < 2 * rate; i++) Frame(1.0 / rate, isCounted: false);
        device.Stall(0.8);
        for (var i = 0; i < 2 * rate; i++) Frame(1.0 / rate, isCounted: false);
        RunToEnd(1.0 / rate);
        Check(1.0 / rate + 0.01);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(8)]
    public void AfterAPauseSoonAfterAGapInTheSound(int rate)
    {
        Begin(new TestCourse(15, Taps));
        for (var i = 0; i < 2 * rate; i++) Frame(1.0 / rate, isCounted: false);
        device.Stall(2.4);
        for (var i = 0; i < 2.7 * rate; i++) Frame(1.0 / rate, isCounted: false);
        Level.PauseLevel(false);
        for (var i = 0; i < rate; i++) Frame(1.0 / rate, isCounted: false);
        Level.ResumeLevel(0);
        for (var i = 0; i < 2; i++) Frame(1.0 / rate, isCounted: false);
        RunToEnd(1.0 / rate);
        Check(1.0 / rate + 0.05);
    }

    [Fact]
    public void FromALateMark()
    {
        Begin(new TestCourse(15, Taps).AddCrown(10.2f).AddWall(11.2f));
        while (Level.IsPlaying) Frame(isCounted: false);
        Level.SavePoints!.StartFromLastCheckpoint(0.1f);
        while (State != GameState.LEVEL_PICK) Frame(isCounted: false);
        Player.IsEnabled = false;
        Begin();
        while (Level.LiveHaracter() != null) Frame();
        Check();
    }

    private void Begin(TestCourse course)
    {
        // The value of each sample is its own index, so that the output shows which sample is heard.
        Resources.Register("levels/click/song", new SoundClip([.. Enumerable.Range(0, (int)(SongLength * Rate)).Select(i => (float)i)], 1, Rate));
        Show(course);
        time = Clock.RealTime;
        device.RunTo(time);
        Begin();
    }

    // Starts the run before the components are updated, like a press in the game.
    private void Begin()
    {
        MethodInvoker.Instance.CallAfterFrames(_ => Play(), 0);
        Frame(isCounted: false);
        // These frames are not checked, because the song is not audible yet.
        Frames(50, isCounted: false);
    }

    private void Frames(int count, bool isCounted = true)
    {
        for (var i = 0; i < count; i++) Frame(isCounted: isCounted);
    }

    // Limits the number of frames, because a line that has fallen never completes its run.
    private void RunToEnd(double seconds = 1.0 / 60)
    {
        for (var frames = 60 / seconds; !Level.IsRunCompleted; frames--)
        {
            Assert.True(frames > 0, "The run does not end.");
            Frame(seconds);
        }
    }

    private void Frame(double seconds = 1.0 / 60, bool isCounted = true)
    {
        seconds += random.NextDouble() * 0.004 - 0.002;
        time += seconds;
        device.RunTo(time);
        Host.Frame(seconds);
        // Ignores the finish, where the head moves to the middle of the path and no longer matches the song.
        if (isCounted && !Level.IsRunCompleted) heads.Add((time, Line.GetPosition.Z / TestCourse.Depth));
    }

    private void Check(double largest = 0.02)
    {
        device.RunTo(time + 1);
        var errors = heads.Select(head => Math.Abs(head.Head - device.HeardAt(head.Time) / Rate)).Order().ToArray();
        Assert.True(errors.Length > 60 && errors[^1] < largest,
            string.Create(CultureInfo.InvariantCulture, $"{errors.Length} frames, usual {errors[errors.Length / 2]:0.0000} s, farthest {errors[^1]:0.0000} s"));
    }
}
