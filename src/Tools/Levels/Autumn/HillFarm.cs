using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A farm on a distant hill. The storm tears its barn out of the ground.</summary>
internal sealed class HillFarm(AutumnPaints paints, float beat)
{
    private const string Hill = "-46,-12 -34,-4.6 -22,-1 -12,0.3 0,0.6 12,0.2 22,-1.2 34,-5 46,-12";

    /// <summary>
    /// Builds the farm, which comes into view at `comes`. The windows light up and the wind pump turns faster from `darkens` on. The barn lifts off at
    /// `lifts`. At `taken` the barn flies off and shrinks.
    /// </summary>
    public SceneObject Build(double comes, double darkens, double lifts, double taken)
    {
        const float seconds = 0.01f;
        var piece = new SceneObject("Hill farm");
        // The farm grows slowly, as if the line came closer to it.
        var farm = piece.Part("Goes", default).Leaves(taken + 1, new(0, -34, 0), 2, Ease.InOutSine)
            .Part("Rise", default).Comes(comes, new(0, -34, 0), seconds, Ease.OutSine)
            .Part("Nearer", default).Swells(comes + seconds, (float)(lifts - comes - seconds), 1, new(1.14f, 1.14f, 1), Ease.InOutSine);
        farm.Board(Hill, default, 1, 1, 0.02f, paints.Hills);
        AddPump(farm.Part("Pump", new(-14, -0.4f, 0.1f)), comes, darkens, taken + 3);

        var barn = farm.Part("Taken", new(-3.5f, 0, 0.1f)).Leaves(taken, new(11, 3, 0), 1, Ease.InOutSine)
            .Part("Shrinks", default).Swells(taken, 1, 1, new(0.02f, 0.02f, 1), Ease.InQuad)
            .Part("Lifts", default).Floats(lifts, (float)(taken - lifts), 1, new(1, 5.5f, 0), Ease.OutCubic)
            .Part("Turns", new(3, 5, 0)).Ticks(lifts, (float)(taken - lifts), 2, new(0, 0, -13), Ease.InOutSine)
            .Part("Shakes", new(-3, -5, 0)).Sways(lifts - 2 * beat, beat / 4, 8, new(0, 0, 1.2f));
        AddSilo(barn.Part("Silo", new(7.9f, 0, 0.4f)));
        AddBarn(barn, darkens);
        return piece;
    }

    private void AddBarn(SceneObject barn, double lights)
    {
        // The earth below the barn. The hill hides most of it until the barn lifts off.
        Add("-5,0.4 15.4,0.9 14,-1.2 12,-0.8 10.4,-2.8 8,-1.6 5.6,-3.6 3,-1.8 0.6,-3.2 -1.6,-1.4 -3.4,-2.2", 0.3f, paints.Barn[0]);
        Add("4.5,0 15,0.5 15,6.7 4.5,6.7", 0.25f, paints.Barn[1]);
        Add("-4.5,0 4.5,0 4.5,6.5 3.2,9.6 0,11.8 -3.2,9.6 -4.5,6.5", 0.2f, paints.Barn[2]);
        Add("3.3,9.7 5.1,6 15.9,6.2 14,9.4", 0.15f, paints.Barn[3]);
        Add("0,12.3 3.3,9.7 14,9.4 11,11.7", 0.15f, paints.Barn[4]);
        Add("-5.2,6 -3.6,9.9 0,12.4 3.6,9.9 5.2,6 4.4,6 3,9.4 0,11.5 -3,9.4 -4.4,6", 0.1f, paints.Barn[5]);
        Add("-2.3,0 2.3,0 2.3,4.9 -2.3,4.9", 0.1f, paints.Barn[5]);
        Add("-1.9,0.4 1.9,0.4 1.9,4.5 -1.9,4.5", 0.07f, paints.Barn[1]);
        foreach (var beam in new[] { "-2,0.2 -1.5,0.2 2,4.7 1.5,4.7", "2,0.2 1.5,0.2 -2,4.7 -1.5,4.7" }) Add(beam, 0.05f, paints.Barn[5]);
        Add("-1.1,6.6 1.1,6.6 1.1,8.9 -1.1,8.9", 0.1f, paints.Barn[5]);
        Add("-0.8,6.9 0.8,6.9 0.8,8.6 -0.8,8.6", 0.07f, paints.Barn[1]);
        // The windows light up one after another, a beat apart.
        Vector3[] windows = [new(0, 7.75f, 0.04f), new(6.6f, 3.6f, 0.2f), new(9.4f, 3.6f, 0.2f), new(12.2f, 3.6f, 0.2f)];
        foreach (var (i, window) in windows.Index())
            barn.Part("Light", window).Grows(lights + beat * i, 0.2f)
                .Board("-0.75,-0.85 0.75,-0.85 0.75,0.85 -0.75,0.85", default, 1, 1, 0.01f, paints.Window);

        void Add(string outline, float away, Material paint) => barn.Board(outline, new(0, 0, away), 1, 1, 0.01f, paint);
    }

    private void AddSilo(SceneObject silo)
    {
        silo.Board("0,3 2.4,3 2.4,14.8 0,13.6", default, 1, 1, 0.01f, paints.Barn[5]);
        silo.Board("2.4,3 4.4,3 4.4,13.6 2.4,14.8", default, 1, 1, 0.01f, paints.Barn[6]);
        silo.Board("-0.3,13.2 4.7,13.2 4,15.4 2.2,16.6 0.4,15.4", new(0, 0, -0.04f), 1, 1, 0.01f, paints.Barn[2]);
    }

    // Adds a wind pump whose wheel turns faster from `storm` on.
    private void AddPump(SceneObject pump, double from, double storm, double to)
    {
        const int blades = 10;
        const float height = 14;
        string[] beams =
        [
            "-2.6,-1 -2.1,-1 0.25,14 -0.25,14", "-2.2,0.5 -1.8,0.5 1.6,4.9 1.2,4.9", "-1.5,5 -1.1,5 0.9,9.4 0.5,9.4",
        ];
        foreach (var beam in beams)
            foreach (var side in new[] { -1, 1 }) pump.Board(beam, default, side, 1, 0.01f, paints.Barn[1]);

        pump.Board("0,-0.25 4,-0.25 6.4,-1.5 6.4,1.5 4,0.25 0,0.25", new(0, height, -0.03f), 1, 1, 0.01f, paints.Barn[1]);
        var outline = string.Join(' ', Enumerable.Range(0, blades)
            .SelectMany(static i => new[] { At(i, 0.9f, -0.2f), At(i, 4.6f, -0.3f), At(i, 4.6f, 0.3f), At(i, 0.9f, 0.2f) }));
        pump.Part("Wheel", new(0, height, -0.06f)).Ticks(from, 2 * beat, (int)((to - from) / beat / 2), new(0, 0, -90), Ease.Linear)
            .Part("Storm", default).Ticks(storm, beat, (int)((to - storm) / beat), new(0, 0, -180), Ease.Linear)
            .Board(outline, default, 1, 1, 0.01f, paints.Barn[2]);

        static string At(int blade, float away, float late)
        {
            var (sin, cos) = MathF.SinCos((blade + late) * MathF.Tau / blades);
            return FormattableString.Invariant($"{away * sin:0.##},{away * cos:0.##}");
        }
    }
}
