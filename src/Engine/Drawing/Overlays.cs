namespace Segno.Engine;

/// <summary>A layer that is drawn over the images of all world cameras, such as a canvas.</summary>
internal interface IOverlay
{
    /// <summary>The drawing order; higher numbers cover lower ones.</summary>
    int Order { get; }

    /// <summary>The camera that draws the layer. It must be disabled, or it would draw the world as well.</summary>
    Camera Camera { get; }

    /// <summary>Adds the draw commands of the layer to the empty list. Called once in each drawn frame, before the enabled cameras draw.</summary>
    void Fill(DrawList list);
}

/// <summary>The active overlays. Overlays add themselves when they are enabled and remove themselves when they are disabled.</summary>
internal static class Overlays
{
    private static readonly List<Entry> Shown = [];
    private static readonly List<Entry> Filled = [];

    public static void Add(IOverlay overlay) => Shown.Add(new(overlay, new()));

    public static void Remove(IOverlay overlay) => Shown.RemoveAll(entry => ReferenceEquals(entry.Overlay, overlay));

    internal static void Reset() => Shown.Clear();

    internal static void Fill()
    {
        // The overlays are copied first, because filling a list may enable or disable other overlays. If two have the same order, the one that was
        // added later is drawn on top.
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
