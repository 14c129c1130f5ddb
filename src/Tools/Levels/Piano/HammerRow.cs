using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds a row of large hammers, which strike one after another.</summary>
internal static class HammerRow
{
    // The angle in degrees by which a hammer is raised above its strings while it waits.
    private const float Raised = 62;

    // The time in seconds from the start of a hammer's fall until it strikes. A hammer needs as long for its way back, so it still moves when the next
    // ones start.
    private const float Fall = 6;

    // The time in seconds before its blow at which a hammer rises out of the strings.
    private const float Appears = 3.2f;

    private const float Length = 9;

    /// <param name="blows">The time of each blow in seconds, and the position of the felt when it strikes.</param>
    public static SceneObject Build(PianoPaint paint, IReadOnlyList<(double Time, Vector3 Place)> blows)
    {
        var piece = new SceneObject("Hammers");
        var hammers = blows.Select(blow => AddHammer(piece, blow.Time, blow.Place, paint)).ToArray();
        var row = piece.Add<PianoHammerAnim>(row => row.animObjects = hammers);
        foreach (var (time, _) in blows) piece.CallsOnce(time - Fall, row, nameof(row.Action), nameof(row.StopAnims));
        return piece;
    }

    private static Rotate AddHammer(SceneObject piece, double time, Vector3 place, PianoPaint paint)
    {
        const string felt = "-1.1,0 -2.1,-1.2 -2.3,-2.6 -1.6,-4 0,-4.7 1.6,-4 2.3,-2.6 2.1,-1.2 1.1,0";
        const string core = "-0.9,0.8 0.9,0.8 0.6,-2.4 0,-3 -0.6,-2.4";
        for (var cord = -1; cord <= 1; cord++)
            piece.Solid("Cube", place + new Vector3(-3, -2.5f, cord * 0.9f), new(16, 0.24f, 0.24f), paint.String)
                .Answers([new(time, 60, 1)], stretch: new(1, 4, 4), glow: paint.Glow, release: 1.4f);
        var arm = piece.Part("Comes", default).Comes(time - Appears, new(0, -14, 0), 0.6f).Part("Arm", place - new Vector3(Length, 0, 0), new(0, 0, Raised));
        arm.Solid("Cylinder 12", new(Length / 2, 0, 0), new(0.8f, Length, 0.8f), paint.Brass, new(0, 0, 90));
        arm.Board(felt, new(Length, 2, 0), 1, 1, 3, paint.White);
        arm.Board(core, new(Length, 2, 0), 1, 1, 3.3f, paint.Felt);
        return arm.Add<Rotate>(static fall =>
        {
            fall.rotate = new(0, 0, -Raised);
            fall.duration = Fall;
            fall.easeType = Ease.InExpo;
            fall.onStopPlayBackwards = true;
        });
    }
}
