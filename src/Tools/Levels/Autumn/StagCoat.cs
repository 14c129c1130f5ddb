using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of a <see cref="GreatStag"/>: fur, dark fur of the mane and the lower legs, pale fur, antlers and hooves, the white of the eyes, and leaves.</summary>
internal sealed record StagCoat(Material Hide, Material Mane, Material Pale, Material Horn, Material White, IReadOnlyList<Material> Leaves);
