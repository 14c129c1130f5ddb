using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A record that lies on the sea and turns in time with the song.</summary>
internal static class Record
{
    // The radius of the label as a share of the record's radius.
    private const float Label = 0.27f;

    /// <summary>Builds the record, which turns between the times `from` and `to`. The child "Turns" is the part that turns.</summary>
    public static SceneObject Build(float radius, double from, double to, float beat, DespacitoPaint paint)
    {
        const float layer = 0.03f;
        var piece = new SceneObject("Record");
        Lay(piece, 1.05f, 0, paint.Spray);
        Lay(piece, 1, 1, paint.Vinyl);
        for (var i = 0; i < 6; i++)
        {
            var size = radius * (0.94f - 0.1f * i);
            piece.Solid("Sheet " + SoundRings.Outline(0.972f), new(0, 2 * layer, 0), new(size, 0.01f, size), paint.Groove);
        }

        // The reflections of the light do not turn with the record.
        foreach (var angle in new[] { 20, 52, 200, 232 })
            piece.Solid("Sheet 0,0 0.12,0.98 -0.12,0.98", new(0, 3 * layer, 0), new(radius, 0.01f, radius), paint.Gleam, new(0, angle, 0));
        var turns = piece.Part("Turns", default).Ticks(from, beat, (int)Math.Ceiling((to - from) / beat), new(0, 45, 0), Ease.Linear);
        Lay(turns, Label, 4, paint.Cream);
        Lay(turns, 0.92f * Label, 5, paint.Coral);
        for (var i = 0; i < 4; i++)
            turns.Solid("Sheet 0,0 0.36,0.8 -0.36,0.8", new(0, 6 * layer, 0), new(Label * radius, 0.01f, Label * radius), paint.Cream, new(0, 90 * i, 0));
        return piece;

        void Lay(SceneObject parent, float share, int number, Material material) =>
            parent.Solid("Cylinder 48", new(0, layer * number, 0), new(2 * share * radius, 0.01f, 2 * share * radius), material);
    }
}
