namespace Segno.Game;

/// <summary>
/// Reacts to the notes of the song. A note pushes the object out of its position, or changes its colour, and the object returns to rest. The state
/// is calculated from the level's time, so it is correct wherever a run begins.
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

    /// <summary>Level times of the notes in seconds, in order.</summary>
    [Authored] public float[] notes = [];

    /// <summary>Strength of each note, 0 to 1.</summary>
    [Authored] public float[] strengths = [];

    // Movement at a note of full strength. `turn` is the rotation in degrees.
    [Authored] public Vector3 move;
    [Authored] public Vector3 turn;

    /// <summary>Factor for the object's size at a note of full strength.</summary>
    [Authored] public Vector3 stretch = Vector3.One;

    /// <summary>The material whose colour the renderer on this object takes at a note.</summary>
    [Authored] public Material? glow;

    /// <summary>Seconds before a note at which the movement begins.</summary>
    [Authored] public float attack = 0.05f;

    /// <summary>Seconds after a note for which the object stays out of its position.</summary>
    [Authored] public float hold;

    /// <summary>Seconds after a note and its `hold` until the object is at rest again.</summary>
    [Authored] public float release = 0.5f;

    /// <summary>Number of complete swings a second. With 0, the object returns to rest without swinging.</summary>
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
        // The time can jump back, so also search backwards.
        while (next > 0 && notes[next - 1] > time) next--;
        while (next < notes.Length && notes[next] <= time) next++;

        // Compare the current note with the next note and show the stronger of the two.
        var (power, since) = (0f, 0f);
        if (next > 0)
        {
            since = time - notes[next - 1];
            var left = Math.Clamp(1 - (since - hold) / release, 0, 1);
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
        // The colour changes quickly between its two ends, because mixed colours look dull.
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
