using System.Numerics;

namespace Segno.Game;

/// <summary>
/// A sheet of paper that folds itself from one form into the next at set times of the song. The form is calculated from the level's time, so it is
/// correct wherever a run begins.
/// </summary>
public sealed class FoldingPaper : TimeAnimator
{
    private Mesh paper = null!;
    private Vector3[] shown = [];

    // The last state shown: the step, and how far its fold had come, from 0 to 1.
    private (int Step, float Share) state = (-1, 0);

    /// <summary>The corners of all forms, one form after another. Each form has the same number of triangles, with three corners each.</summary>
    [Authored] public Vector3[] corners = [];

    /// <summary>The number of triangles in a form. The first half takes the materials 1 and 3 of the renderer (front and back), the second half 2 and 4.</summary>
    [Authored] public int triangles;

    /// <summary>The index of the form that each step ends with. The first step is there from the start.</summary>
    [Authored] public int[] forms = [];

    /// <summary>Level times in seconds at which the steps end, in order, and how long their folds last.</summary>
    [Authored] public float[] times = [];
    [Authored] public float[] seconds = [];

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Show(0);
    }

    protected override void Awake()
    {
        // The back of each triangle follows the fronts, with its corners in reverse order.
        var count = 3 * triangles;
        shown = new Vector3[2 * count];
        int[] all = [.. Enumerable.Range(0, 2 * count)];
        paper = new(shown, all, partEnds: [count / 2, count, count * 3 / 2, 2 * count]);
        Show(0);
        SceneObject.Get<MeshRenderer>()!.Mesh = paper;
    }

    protected override void Update()
    {
        // The level's time is 0 after the finish, where the paper keeps its last form.
        if (WasTriggered && Level != null && Level.CurrentTime > 0) Show(Level.CurrentTime);
    }

    private void Show(float time)
    {
        if (paper is null) return;
        var step = forms.Length - 1;
        while (step > 0 && times[step] - seconds[step] > time) step--;
        var share = step == 0 ? 1 : Math.Clamp((time - times[step] + seconds[step]) / seconds[step], 0, 1);
        if (state == (step, share)) return;
        state = (step, share);
        var (count, eased) = (3 * triangles, share * share * (3 - 2 * share));
        var (from, to) = (forms[Math.Max(step - 1, 0)] * count, forms[step] * count);
        for (var i = 0; i < count; i++)
        {
            var corner = Vector3.Lerp(corners[from + i], corners[to + i], eased);
            shown[i] = corner;
            shown[count + i / 3 * 3 + 2 - i % 3] = corner;
        }

        paper.Reshape(shown);
    }
}
