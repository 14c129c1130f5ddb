namespace Segno.Engine;

/// <summary>Devices for tests and tools, without a window and without sound.</summary>
internal static class HeadlessDevices
{
    public static Devices Make(int width, int height) =>
        new(new Graphics { Width = width, Height = height }, new SilentSoundDevice(), new Input(), new Platform());

    public sealed class Graphics : IGraphicsDevice
    {
        public int Width { get; set; }
        public int Height { get; set; }
        public int MemoryMegabytes => 0;

        /// <summary>Called with each render pass. Null if no test needs this.</summary>
        public Action<DrawPass>? Drawn { get; set; }

        /// <summary>The device that draws the game, for tools and tests that need images; null if nothing is drawn.</summary>
        public IGraphicsDevice? Painter { get; set; }

        public void Draw(DrawPass pass)
        {
            Drawn?.Invoke(pass);
            Painter?.Draw(pass);
        }

        public void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended) =>
            Painter?.Copy(source, target, area, material, isBlended);

        public void Read(RenderTexture? source, Span<byte> pixels)
        {
            if (Painter is null) pixels.Clear();
            else Painter.Read(source, pixels);
        }
    }

    /// <summary>The input events that tests and tools have added.</summary>
    public sealed class Input : IInputSource
    {
        private List<InputEvent> coming = [];
        private List<InputEvent> read = [];

        public bool WantsText { get; set; }

        public void Add(InputEvent e) => coming.Add(e);

        public IReadOnlyList<InputEvent> Read()
        {
            (coming, read) = (read, coming);
            coming.Clear();
            return read;
        }
    }

    private sealed class Platform : IPlatform
    {
        public string Language => "en-US";
        public string Region => "US";
        public string DeviceName => "Headless";
        public float Dpi => 96;
        public bool IsFullScreen { get; set; }
        public string Clipboard { get; set; } = "";
        public void Resize(int width, int height) { }
        public string PicturesFolder => "";
        public void OpenAddress(string address) => Log.Info("Opened " + address);
    }
}
