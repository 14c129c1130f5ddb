using Segno.Engine;

namespace Segno.Tools;

/// <summary>The materials of an elk.</summary>
/// <param name="Face">Material of the face, its lightest fur. `Coat` is for the body, and `Shade` for the legs on the far side and the mane.</param>
/// <param name="Horn">Material of the antlers.</param>
/// <param name="Snow">Material of the socks, and of the snow on the back.</param>
/// <param name="Wool">Material of the scarf: the path consists of the same wool. `Stitch` is the white yarn of its pattern.</param>
internal sealed record ElkFur(
    Material Face, Material Muzzle, Material Coat, Material Shade, Material Horn, Material Snow, Material Dark, Material Wool, Material Stitch);
