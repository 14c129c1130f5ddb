namespace Segno.Game;

/// <summary>
/// A sheet of paper, or a drawing on it, that folds itself from one form into the next at set times of the song. The shown form depends only on the level's
/// time, so the form is correct wherever a run begins.
/// </summary>
public sealed class FoldingPaper : TimeAnimator
{
    private Mesh paper = null!;
    private Vector3[] shown = [];

    // The corners of the facets in the current form.
    private Vector3[] folded = [];

    // The shown step, and the finished part of its fold, from 0 to 1.
    private (int Step, float Share) state = (-1, 0);

    /// <summary>The corners of the facets in all forms, one form after another. Each form has the same number of facets, with three corners each.</summary>
    [Authored] public Vector3[] corners = [];

    /// <summary>The number of facets in a form.</summary>
    [Authored] public int facets;

    /// <summary>
    /// The corners of the drawn triangles. Z is the index of the facet on which a corner lies. X and Y are its shares of the ways from the first corner of the
    /// facet to the second and to the third one.
    /// </summary>
    [Authored] public Vector3[] drawing = [];

    /// <summary>The index of the form that each step ends with. The paper has the form of the first step from the start.</summary>
    [Authored] public int[] forms = [];

    /// <summary>For each step, the level time at which the step ends, and the duration of its fold. Both are in seconds.</summary>
    [Authored] public float[] times = [];
    [Authored] public float[] seconds = [];

    // Whether the numbers fit together. A level from another author may contain any numbers.
    private bool IsValid =>
        facets > 0 && facets <= corners.Length / 3 && drawing.Length > 0 && drawing.Length % 3 == 0
        && forms.Length > 0 && times.Length >= forms.Length && seconds.Length >= forms.Length
        && Array.TrueForAll(forms, form => form >= 0 && form < corners.Length / 3 / facets)
        && Array.TrueForAll(drawing, corner => corner.Z >= 0 && corner.Z < facets);

    public override void ResetAnimation()
    {
        base.ResetAnimation();
        Show(0);
    }

    protected override void Awake()
    {
        if (!IsValid) return;
        // The back of each triangle follows the fronts, with its corners in reverse order. The second material is that of the back.
        folded = new Vector3[3 * facets];
        shown = new Vector3[2 * drawing.Length];
        int[] all = [.. Enumerable.Range(0, shown.Length)];
        paper = new(shown, all, partEnds: [drawing.Length, shown.Length]);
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
        var eased = share * share * (3 - 2 * share);
        var (from, to) = (forms[Math.Max(step - 1, 0)] * folded.Length, forms[step] * folded.Length);
        for (var i = 0; i < folded.Length; i++) folded[i] = Vector3.Lerp(corners[from + i], corners[to + i], eased);
        for (var i = 0; i < drawing.Length; i++)
        {
            var (place, first) = (drawing[i], 3 * (int)drawing[i].Z);
            var corner = folded[first] + place.X * (folded[first + 1] - folded[first]) + place.Y * (folded[first + 2] - folded[first]);
            shown[i] = corner;
            shown[drawing.Length + i / 3 * 3 + 2 - i % 3] = corner;
        }

        paper.Reshape(shown);
    }
}
