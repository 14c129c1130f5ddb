/*
 * Checks that the game runs at 60 frames per second on screens of different rates, and that
 * movement looks even in the pictures shown. Run drives a FramePacer and the Host against a
 * simulated window whose clock moves only when something waits or presents. The walker goes one
 * unit per frame, and the graphics device reports where it was drawn. Window records that place at
 * each Present, so the gaps between its entries show how smooth the motion is.
 */
namespace Segno.Engine.Tests;

public class FramePacerTests : EngineTest
{
    /// <summary>
    /// C# runs field initialisers before the base constructor, so the walker is in the world before
    /// either constructor body runs.
    /// </summary>
    private readonly Transform walker = World.Add(new SceneObject("walker")).Transform;

    public FramePacerTests()
    {
        World.Add(new SceneObject("eye")).Add<Camera>(eye =>
        {
            eye.IsOrthographic = true;
            // The walker goes up to about 240 units sideways in the longest test and must stay in
            // view, since Run records 0 when nothing is drawn. The negative near distance keeps it
            // visible although it stands level with the camera.
            eye.OrthographicSize = 1000;
            eye.Near = -9;
        });
        walker.SceneObject.Add<MeshRenderer>(renderer => renderer.Mesh = Mesh.Shape("Cube"));
    }

    /// <summary>
    /// The second number is the count of pictures per second. Screens of 120 and 500 show only
    /// every second and every fourth refresh, which gives 60 and 125.
    /// </summary>
    [Theory]
    [InlineData(60, 60, false)]
    [InlineData(59.94f, 60, false)]
    [InlineData(120, 60, false)]
    [InlineData(50, 50, true)]
    [InlineData(75, 75, true)]
    [InlineData(100, 100, true)]
    [InlineData(144, 144, true)]
    [InlineData(165, 165, true)]
    [InlineData(500, 125, true)]
    public void EveryPictureIsAnEvenStepOn(float rate, int pictures, bool drawsBetween)
    {
        var window = new Window(rate);
        Assert.Equal(180, Run(window, 3), 2.0);
        Assert.Equal(drawsBetween, Host.DrawsBetween);
        Assert.Equal(pictures * 3, window.Seen.Count, 3.0);
        // At 144 pictures per second each step must be 60 / 144 = 0.417 units. The steps of about
        // the first second are skipped, so the pacer has time to settle.
        Assert.All(window.Seen.Zip(window.Seen.Skip(1), (from, to) => to - from).Skip(pictures), step => Assert.Equal(60f / pictures, step, 0.01f));
    }

    [Fact]
    public void AMachineThatCannotKeepUpWithTheScreenGoesByATimer()
    {
        // A refresh of 75 per second leaves 13.3 ms, less than the 15 ms of work, but 60 frames
        // per second leave 16.7 ms. The second run has a new pacer but keeps the window and the
        // Host.
        var window = new Window(75) { Work = 0.015 };
        Run(window, 3);
        Assert.False(Host.DrawsBetween);
        Assert.Equal(60, Run(window, 1), 2.0);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(75)]
    public void AMinimisedWindowGoesOnWithoutPictures(float rate)
    {
        var window = new Window(rate) { IsMinimized = true };
        Assert.Equal(180, Run(window, 3), 3.0);
        Assert.Equal((0, 0f), (window.Seen.Count, window.Drawn));
    }

    /// <summary>
    /// Returns the number of game frames within the given simulated seconds, not the number of
    /// pictures. The loop ends only because the pacer moves the window's clock forward through Wait
    /// or Present.
    /// </summary>
    private int Run(Window window, double seconds)
    {
        ((HeadlessDevices.Graphics)Painter.Device).Drawn = pass => window.Drawn = pass.Instances.Length > 0 ? pass.Instances[0].World.M41 : 0;
        var pacer = new FramePacer(window, Host);
        var frames = 0;
        for (var end = window.Now + seconds; window.Now < end; frames++)
        {
            var length = pacer.Next();
            walker.Position += Vector3.UnitX;
            Host.Frame(length, pacer.Lateness);
        }

        return frames;
    }

    /// <summary>A window that waits for the refresh of a simulated screen, as a graphics driver does.</summary>
    private sealed class Window(float rate) : IPacedWindow
    {
        /// <summary>
        /// The number of refreshes from one picture to the next; with 0, Present does not wait for
        /// the screen. The field below holds the number of the last refresh used.
        /// </summary>
        private int interval;
        private long shown;

        public double Work { get; init; } = 0.001;
        public float Drawn { get; set; }
        public List<float> Seen { get; } = [];
        public double Now { get; private set; }
        public float RefreshRate => rate;
        public bool IsMinimized { get; init; }

        public void Wait(double seconds) => Now += seconds;

        public bool WaitForScreen(int pictures)
        {
            interval = pictures;
            return true;
        }

        public void Present()
        {
            Now += Work;
            Seen.Add(Drawn);
            if (interval == 0) return;
            // Rounds up to the next refresh, but keeps at least the interval since the last
            // picture. With 75 per second and 0.015 s of work, a picture begun at refresh 10 is
            // ready at 11.125 and is shown at 12.
            shown = Math.Max((long)Math.Ceiling(Now * rate), shown + interval);
            Now = shown / (double)rate;
        }
    }
}
