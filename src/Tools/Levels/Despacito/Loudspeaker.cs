using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The movement of loudspeakers, and of everything that has their rings.</summary>
internal static class Loudspeaker
{
    /// <summary>Swells the part to `size` times its size at each note, and lets it shrink again.</summary>
    /// <param name="attack">The time in seconds before a note at which the part begins to swell.</param>
    /// <param name="release">The time in seconds after a note until the part is at rest.</param>
    public static SceneObject Throbs(this SceneObject part, IEnumerable<PlayedNote> notes, Vector3 size, float attack = 0.05f, float release = 0.35f) =>
        part.Answers(notes, cone =>
        {
            cone.stretch = size;
            cone.attack = attack;
            cone.release = release;
        });
}
