using Segno.Engine;

namespace Segno.Tools;

/// <summary>An appearance of the walrus beside the path.</summary>
/// <param name="Drawn">The time at which the pencil begins to draw the walrus.</param>
/// <param name="Real">The time at which the real walrus replaces the drawing.</param>
/// <param name="Gone">The time at which the walrus has dived.</param>
internal sealed record WalrusVisit(Spot Spot, float Size, double Drawn, double Real, double Gone)
{
    /// <summary>Adds parts that move the walrus, and returns the innermost one.</summary>
    public Func<SceneObject, SceneObject> Move { get; init; } = static part => part;

    /// <summary>Whether the walrus swims on its back.</summary>
    public bool IsOnBack { get; init; }

    /// <summary>The times at which the walrus strikes downwards with its tusks.</summary>
    public double[] Nods { get; init; } = [];
}
