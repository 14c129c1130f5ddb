using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a <see cref="GreatStag"/>.</summary>
/// <param name="Mane">The dark fur of the neck and the lower legs.</param>
/// <param name="Pale">The fur of the muzzle and the tail, and around the eyes.</param>
/// <param name="Horn">The antlers, the hooves, the nose and the eyes.</param>
/// <param name="White">The sparks in the eyes.</param>
/// <param name="Leaves">Four materials of the leaves, from the brightest to the darkest.</param>
internal sealed record StagCoat(Material Hide, Material Mane, Material Pale, Material Horn, Material White, IReadOnlyList<Material> Leaves);
