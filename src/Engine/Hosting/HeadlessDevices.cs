namespace Segno.Engine;

/// <summary>Devices that are not there: nothing is shown, sound takes its time in silence, input comes from the test.</summary>
internal static class HeadlessDevices
{
    public static Devices Make(int width, int height) => new(new Graphics(width, height), new Sound(), new Input(), new Platform());

    private sealed class Graphics(int width, int height) : IGraphicsDevice
    {
        public int Width { get; } = width;
        public int Height { get; } = height;
    }

    private sealed class Sound : ISoundDevice
    {
        public int Rate => 48000;
    }

    private sealed class Input : IInputSource;

    private sealed class Platform : IPlatform
    {
        public string Language => "en-US";
        public string Region => "US";
        public string DeviceName => "Headless";
        public float Dpi => 96;
        public bool IsFullScreen { get; set; }
        public void OpenAddress(string address) => Log.Info("Opened " + address);
    }
}
