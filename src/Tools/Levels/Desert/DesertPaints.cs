using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The colours of the desert. Sand and sky have the same colour, so that only shadows and figures tell them apart.</summary>
internal sealed class DesertPaints : Paints
{
    public DesertPaints()
    {
        Ground.Shader = Shaders.Unlit;
        Shadow = Own("Shadow", static look => look.Accent, Shaders.Far);
        Print = Own("Print", static look => look.Path, Shaders.Far);
        Page = Own("Page", static look => look.Ground, Shaders.Far);
    }

    /// <summary>Flat materials in the colours of the accent (`Shadow`), of the path (`Print`) and of the sand (`Page`).</summary>
    public Material Shadow { get; }
    public Material Print { get; }
    public Material Page { get; }

    /// <summary>The colours of each phrase: noon, afternoon, evening, night, storm, mirage, sunrise, noon.</summary>
    public IReadOnlyList<ColorSet> Phrases =>
    [
        Write("F9E2A8", "1F1B45", "F08C2E"),
        Write("F2952A", "14122E", "2F7F93"),
        Write("D8352A", "F0A92E", "4A0F2E"),
        Write("14163C", "2F9C95", "F3E3BE"),
        Write("FFC926", "D3312A", "17131F"),
        Write("8FD6C4", "BE3440", "0F4450"),
        Write("F6A5A8", "1E1038", "7A3E93"),
        Write("F9E2A8", "1F1B45", "EE642A"),
    ];

    /// <summary>The colours of the last note, with which sand and accent change places.</summary>
    public ColorSet End => Write("EE642A", "1F1B45", "F9E2A8");

    private ColorSet Write(string sand, string path, string accent) => Look($"{sand} {path} {sand} {accent}");
}
