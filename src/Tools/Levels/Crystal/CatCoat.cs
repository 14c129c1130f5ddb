using Segno.Engine;

namespace Segno.Tools;

/// <summary>The colours of a huge cat: its fur, its muzzle and the insides of its ears (`Belly`), the stripes on its forehead, and its eyes.</summary>
internal sealed record CatCoat(Material Fur, Material Belly, Material Stripe, Material Eye);
