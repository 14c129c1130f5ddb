namespace Segno.Game;

/// <summary>
/// Answers notes of the song: each strikes its object out of its place, or into another colour, from where it comes back to rest. It goes by
/// the time of the level alone, so that it is right wherever a run begins.
/// </summary>
public sealed class NoteAnimator : TimeAnimator
{
    private Renderer picture = null!;
    private Material[] plain = [];
    private Material[] lit = [];
    private Vector3 place, scale;
    private Quaternion rotation;
    private int next;
    private bool isResting = true;

    /// <summary>Level times in their order.</summary>
    [Authored] public float[] notes = [];

    /// <summary>How hard each of them strikes, 0 to 1.</summary>
    [Authored] public float[] strengths = [];

    // Effect of the hardest one.
    [Authored] public Vector3 move;
    [Authored] public Vector3 turn;

    /// <summary>Times the size.</summary>
    [Authored] public Vector3 stretch = Vector3.One;

    /// <summary>Lends its colour to the renderer beside it.</summary>
    [Authored] public Material? glow;

    /// <summary>Seconds before a note in which it sets off.</summary>
    [Authored] public float attack = 0.05f;

    /// <summary>Seconds until it rests again.</summary>
    [Authored] public float release = 0.5f;

    /// <summary>How often in a second it swings from one side of its place to the other and back.</summary>
    [Authored] public float swings;

    public override void ResetAnimation()
    {
        Rest();
        next = 0;
        base.ResetAnimation();
    }

    protected override void Start()
    {
        place = Transform.LocalPosition;
        rotation = Transform.LocalRotation;
        scale = Transform.LocalScale;
        if (glow is not null && SceneObject.Get<MeshRenderer>() is { } renderer)
        {
            picture = renderer;
            plain = renderer.SharedMaterials;
            lit = [plain[0].Copy()];
        }

        base.Start();
    }

    protected override void Update()
    {
        if (!WasTriggered || Level == null) return;
        var time = Level.CurrentTime;
        // Between two runs the song still stands where the last one ended.
        while (next > 0 && notes[next - 1] > time) next--;
        while (next < notes.Length && notes[next] <= time) next++;

        // The one that sounds, and the one that is about to.
        var (power, since) = (0f, 0f);
        if (next > 0)
        {
            since = time - notes[next - 1];
            // Below 0 when the song has stopped.
            var left = since < 0 ? 0 : Math.Max(1 - since / release, 0);
            power = left * left * strengths[next - 1];
        }

        if (next < notes.Length && notes[next] - time < attack && (1 - (notes[next] - time) / attack) * strengths[next] is var coming && coming > power)
            (power, since) = (coming, 0);
        if (power > 0) Show(power, swings > 0 ? power * MathF.Cos(since * swings * MathF.Tau) : power);
        else Rest();
    }

    private void Show(float power, float way)
    {
        isResting = false;
        if (move != default) Transform.LocalPosition = place + move * way;
        if (turn != default) Transform.LocalRotation = rotation * Maths.FromEuler(turn * way);
        if (stretch != Vector3.One) Transform.LocalScale = scale * Vector3.Lerp(Vector3.One, stretch, power);
        if (lit.Length == 0) return;
        // All or nothing, and little between: halfway colours are dull.
        lit[0].Color = Color.Lerp(plain[0].Color, glow!.Color, Math.Clamp(power * 4 - 0.4f, 0, 1));
        picture.SharedMaterials = lit;
    }

    private void Rest()
    {
        if (isResting) return;
        isResting = true;
        Transform.LocalPosition = place;
        Transform.LocalRotation = rotation;
        Transform.LocalScale = scale;
        if (lit.Length > 0) picture.SharedMaterials = plain;
    }
}
