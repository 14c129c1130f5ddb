using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of a sheet that folds itself: its front and its back.</summary>
internal sealed record PaperPaint(Material Front, Material Back)
{
    // Seconds of a fold.
    private const float FoldTime = 0.3f;

    /// <summary>
    /// Adds a sheet that begins with the first form and reaches the others at their times. Each form lists the corners of its facets.
    /// <see cref="FoldingPaper.drawing"/> explains the drawing.
    /// </summary>
    public void Fold(SceneObject place, Vector3[] drawing, IReadOnlyList<(double Time, Vector3[] Corners)> steps)
    {
        Vector3[][] forms = [.. steps.Select(static step => step.Corners).Distinct()];
        var sheet = place.Part("Paper", default).Dress("Quad", Front);
        sheet.Get<MeshRenderer>()!.SharedMaterials = [Front, Back];
        sheet.Add<FoldingPaper>(paper =>
        {
            paper.TriggerTime = 0;
            paper.facets = forms[0].Length / 3;
            paper.corners = [.. forms.SelectMany(static form => form)];
            paper.drawing = drawing;
            paper.forms = [.. steps.Select(step => Array.IndexOf(forms, step.Corners))];
            paper.times = [.. steps.Select(static step => (float)step.Time)];
            paper.seconds = [.. steps.Select((step, i) => i == 0 ? FoldTime : (float)Math.Min(FoldTime, step.Time - steps[i - 1].Time))];
        });
    }
}
