using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// The four inks of the race: red for the car, white for the snail's trail, black for rubber and tar, and yellow. Neither light nor haze changes them.
/// </summary>
internal sealed class RacePaints : Paints
{
    public const string Tar = "14151D", Sun = "FFC61A";
    private const string Scarlet = "EE2A2E";

    public RacePaints() => Paper = Own("Paper", static look => look.Air, Shaders.Far);

    /// <summary>The colour of the page. Shapes in this colour look like holes in the shapes behind them.</summary>
    public Material Paper { get; }

    public Material White { get; } = Fixed("White", "FFFFFF");
    public Material Black { get; } = Fixed("Black", Tar);
    public Material Yellow { get; } = Fixed("Yellow", Sun);

    /// <summary>The colour of the racing car. Nothing else is red.</summary>
    public Material Red { get; } = Fixed("Red", Scarlet);

    /// <summary>The look of a yellow page.</summary>
    public ColorSet Day => Page(Sun);

    /// <summary>The look of a white page.</summary>
    public ColorSet Glare => Page("F6F3EA");

    // The path is always fresh tar.
    private ColorSet Page(string page) => Look($"{page} {Tar} {page} {Scarlet}");
}
