using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>The sky before daybreak: a moon of paper, and lanterns that people far away let go, some with each note.</summary>
internal sealed class NightSky(BeginningColors colors, float beat)
{
    private const int Group = 5;
    private const string Shade = "-0.34,0 0.34,0 0.5,0.8 0.36,1.35 -0.36,1.35 -0.5,0.8";
    private const string Flame = "-0.2,0.1 0.2,0.1 0.26,0.6 0,0.95 -0.26,0.6";

    public SceneObject Build(IReadOnlyList<double> notes, double ends)
    {
        var piece = new SceneObject("Night");
        piece.Add<Backdrop>();
        // The first view looks to the side.
        AddMoon(piece.Part("Sets", Daybreak.At(7, -9.5f) + new Vector3(0, 0, 5)).Leaves(ends - 1, new(6, -34, 0), 5, Ease.InSine)
            .Part("Moon", default).Rises(1, new(16, 0, 0), 2.6f, Ease.InOutSine));
        foreach (var (i, note) in notes.Index())
        {
            var flight = piece.Part("Lanterns", default).Leaves(ends + 0.1 * i, new(0, 50, 0), 7, Ease.InSine)
                .Part("Rise", default).Comes(i < 2 ? 0 : note, new(0, -11, 0), 6, Ease.OutSine);
            for (var j = 0; j < Group; j++) AddLantern(flight, i * Group + j);
        }

        return piece;
    }

    // Its light lies around it in sheets, one over the other.
    private void AddMoon(SceneObject moon)
    {
        Disc(default, 36, colors.Halo);
        Disc(new(0, 0, -0.2f), 27, colors.Shine);
        Disc(new(0, 0, -0.4f), 19, colors.Moon);
        foreach (var (x, y, size) in new[] { (-4.4f, 2.6f, 4.2f), (3.2f, 4.6f, 2.4f), (2.2f, -3.2f, 5), (-3.4f, -4.4f, 2), (6.3f, 0.6f, 1.8f) })
            Disc(new(x, y, -0.6f), size, colors.Crater);

        void Disc(Vector3 place, float size, Material paper) => moon.Solid("Cylinder 48", place, new(size, 0.1f, size), paper, new(-90, 0, 0));
    }

    // The larger, the nearer.
    private void AddLantern(SceneObject flight, int number)
    {
        var size = 0.9f + 1.7f * Any(number, 80) * Any(number, 81);
        // Some for broad windows.
        var aside = (2 * Any(number, 82) - 1) * (number % Group < 3 ? 17 : 70);
        var lantern = flight.Part("Lantern", Daybreak.At(aside, -15 + 15 * Any(number, 83)) - new Vector3(0, 0, 2 * size))
            .Floats(0, 4 * beat, 6, new(0.8f, 0.5f, 0));
        lantern.Board(Shade, default, size, size, 0.05f, colors.Shade);
        lantern.Board(Flame, new(0, 0, -0.1f), size, size, 0.05f, colors.Flame);
    }
}
