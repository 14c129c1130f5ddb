using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>
/// A wind from the side. <see cref="Bends"/> and <see cref="Veers"/> prepare parts that move in the wind, and <see cref="Gust"/> moves them.
/// </summary>
internal static class Gale
{
    private const string Left = "Left", Right = "Right", Crown = "Crown";

    /// <summary>
    /// Makes a part lean from its foot, or swing from where it hangs. The part comes to rest at 70 % of `degrees`. A child called "Crown" leans by
    /// the same angle again.
    /// </summary>
    /// <param name="delay">Seconds until the wind reaches the part.</param>
    public static SceneObject Bends(this SceneObject part, float degrees, float delay = 0) => part.Yields("LocalEulerAngles.Z", degrees, delay);

    /// <summary>Makes a part turn to either side, like a weathercock.</summary>
    public static SceneObject Veers(this SceneObject part, float degrees, float delay = 0) => part.Yields("LocalEulerAngles.Y", -degrees, delay);

    /// <summary>Moves a single object in one gust from the left at `time`.</summary>
    public static SceneObject Gust(this SceneObject thing, double time)
    {
        foreach (var animator in thing.FindAll<Animator>(includeInactive: true).Where(IsYielding)) animator.Plays(time, Right);
        return thing;
    }

    private static bool IsYielding(Animator animator) => animator.States?.States is [{ Name: Left }, ..];

    /// <summary>Adds the swing of a part in the wind: beyond its final angle and back to it. `member` names an angle of its transform.</summary>
    private static SceneObject Yields(this SceneObject part, string member, float degrees, float delay)
    {
        var states = new AnimatorStates();
        foreach (var (name, side) in new[] { (Left, 1), (Right, -1) })
        {
            var clip = new AnimationClip { Name = name, Length = delay + 1 };
            clip.Tracks.Add(new("", member, Swing(side * degrees, delay)));
            if (part.Child(Crown) is not null) clip.Tracks.Add(new(Crown, member, Swing(side * degrees, delay + 0.08f)));
            states.States.Add(new(name, clip));
        }

        part.Add<Animator>(animator => (animator.States, animator.IsEnabled) = (states, false));
        return part;

        // 0.42 s after its beginning, a swing is already close to the angle at which the next swing begins, so a later tap causes no visible jump.
        static Curve Swing(float angle, float from) => new(new(from, -0.7f * angle), new(from + 0.2f, 1.1f * angle),
            new(from + 0.42f, 0.66f * angle), new(from + 0.68f, 0.74f * angle), new(from + 0.95f, 0.7f * angle));
    }
}
