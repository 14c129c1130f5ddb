using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A picture on the screen.</summary>
/// <param name="Front">A part in front of the picture, which the cuts do not move.</param>
/// <param name="Cuts">The cuts through the picture.</param>
internal sealed record ShownPrint(SceneObject Front, Slash[] Cuts)
{
    /// <summary>Adds a part in front of the picture that moves with the piece of the picture behind it.</summary>
    public SceneObject At(float x, float y) => InkPrint.Follow(Front, new(x, y), Cuts).Part("Place", new(x, y, 0));
}
