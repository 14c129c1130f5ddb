namespace Segno.Game;

/// <summary>
/// A sheet of paper that folds itself from one form into the next at set times of the song. The shown form depends only on the level's time, so the form is
/// correct wherever a run begins.
/// </summary>
public sealed class FoldingPaper : TimeAnimator
{
    private Mesh paper = null!;
    private Vector3[] shown = [];

    // The shown step, and the finished part of its fold, from 0 to 1.
    private (int Step, float Share) state = (-1, 0);

    /// <summary>The corners of all forms, one form after another. Each form has the same number of triangles, with three corners each.</summary>
    [Authored] public Vector3[] corners = [];

    /// <summary>
    /// The number of triangles in a form. On the first half of them, the front has the first material of the renderer, and the back has the third. On the
    /// second half, these are the second and the fourth material.
    /// </summary>
    [Authored] public int triangles;

    /// <summary>The index of the form that each step ends with. The paper has the form of the first step from the start.</summary>
    [Authored] public int[] forms = [];

    /// <summary>For each step, the level time at which the step ends, and the duration of its fold. Both are in seconds.</summary>
    [Authored] public float[] times = [];
    [Authored] public float[] seconds = [];

    // Whether the numbers fit together. A level from another author may contain any numbers.
    private bool IsValid =>
        triangles > 0 && triangles <= corners.Length / 3 && forms.Length > 0 && times.Length >= forms.Length && seconds.Length >= forms.Length
        && Array.TrueForAll(forms, form => form >= 0 && form < corners.Length / 3 / triangles);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Show(0);
    }

    protected override void Awake()
    {
        if (!IsValid) return;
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
        var share = step == 0 || seconds[step] <= 0 ? 1 : Math.Clamp((time - times[step] + seconds[step]) / seconds[step], 0, 1);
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
