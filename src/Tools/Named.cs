using Segno.Game;

namespace Segno.Tools;

/// <summary>Reads the names that whoever calls a tool gives.</summary>
internal static class Named
{
    public static T Of<T>(string name) where T : struct, Enum =>
        TextList.Member<T>(name) ?? throw new ToolException($"There is no {name}. There are {string.Join(", ", Enum.GetNames<T>())}.");
}
