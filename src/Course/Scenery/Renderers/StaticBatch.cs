using System.Runtime.CompilerServices;

namespace Segno.Game;

/// <summary>A group of renderers that are drawn together as one. While one of them is hidden, the others are drawn separately.</summary>
internal sealed class StaticBatch
{
    private static readonly ConditionalWeakTable<Renderer, StaticBatch> batches = [];

    private readonly HashSet<Renderer> hidden = [];
    private readonly MeshRenderer[] parts;
    private readonly MeshRenderer joined;

    private StaticBatch(MeshRenderer[] parts, MeshRenderer joined) => (this.parts, this.joined) = (parts, joined);

    public static void Join(MeshRenderer[] parts, MeshRenderer joined)
    {
        var batch = new StaticBatch(parts, joined);
        foreach (var part in parts)
        {
            part.IsStatic = true;
            batches.Add(part, batch);
            if (!part.IsEnabled) batch.hidden.Add(part);
        }

        batch.DrawJoined(batch.hidden.Count == 0);
    }

    /// <summary>Shows or hides a renderer, whether it is drawn alone or in a batch.</summary>
    public static void Switch(Renderer renderer, bool on)
    {
        if (batches.TryGetValue(renderer, out var batch)) batch.SwitchPart(renderer, on);
        else renderer.IsEnabled = on;
    }

    private void SwitchPart(Renderer part, bool on)
    {
        if (!(on ? hidden.Remove(part) : hidden.Add(part))) return;
        if (on && hidden.Count == 0) DrawJoined(true);
        else if (!on && hidden.Count == 1) DrawJoined(false);
        else part.IsEnabled = on;
    }

    private void DrawJoined(bool isJoined)
    {
        // Call `Switch`, because the joined renderer may itself be part of a larger batch.
        Switch(joined, isJoined);
        foreach (var part in parts)
            if (part != null) part.IsEnabled = !isJoined && !hidden.Contains(part);
    }
}
