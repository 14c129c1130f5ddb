namespace Segno.Game;

/// <summary>Lists the shaders of a level. It has no effect, because the game prepares all shaders of a level while the level loads.</summary>
[ForLevels]
[IgnoredMembers("shaderVariantCollection")]
public sealed class LoadShaderVariantPerLevel : Component;
