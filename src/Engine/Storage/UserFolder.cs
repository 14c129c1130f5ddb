namespace Segno.Engine;

/// <summary>The place that each system gives programs for their user's data.</summary>
public static class UserFolder
{
    public static string For(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), program);
}
