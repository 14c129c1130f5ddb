namespace Segno.Engine;

/// <summary>Something that is drawn over the pictures of the world's cameras: a canvas.</summary>
internal interface IOverlay
{
    /// <summary>Lower numbers lie below.</summary>
    int Order { get; }

    /// <summary>Shows the list. It is disabled, or it would draw the world as well.</summary>
    Camera Camera { get; }

    /// <summary>Brings the layout up to date and fills the empty list; once a frame, before any camera draws.</summary>
    void Fill(DrawList list);
}

/// <summary>The overlays of the present frame: each enters and leaves as it is switched on and off.</summary>
internal static class Overlays
{
    private static readonly List<Entry> Shown = [];
    private static readonly List<Entry> Filled = [];

    public static void Add(IOverlay overlay) => Shown.Add(new(overlay, new()));

    public static void Remove(IOverlay overlay) => Shown.RemoveAll(entry => ReferenceEquals(entry.Overlay, overlay));

    internal static void Reset() => Shown.Clear();

    internal static void Fill()
    {
        // Filling may switch others on and off; of equals, the later one lies above.
        Filled.Clear();
        foreach (var entry in Shown)
        {
            var place = Filled.Count;
            while (place > 0 && Filled[place - 1].Overlay.Order > entry.Overlay.Order) place--;
            Filled.Insert(place, entry);
        }

        foreach (var (overlay, list) in Filled)
        {
            list.Clear();
            try { overlay.Fill(list); }
            catch (Exception exception) { Log.Caught(exception, "filling a canvas"); }
        }
    }

    internal static void Draw()
    {
        foreach (var (overlay, list) in Filled)
        {
            try { Painter.Draw(overlay.Camera, list); }
            catch (Exception exception) { Log.Caught(exception, "drawing a canvas"); }
        }
    }

    private readonly record struct Entry(IOverlay Overlay, DrawList List);
}
