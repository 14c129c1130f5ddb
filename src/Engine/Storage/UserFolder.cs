namespace Segno.Engine;

/// <summary>The place that each system gives programs for their user's data.</summary>
public static class UserFolder
{
    /// <summary>The folder may be missing, and there may be no right to make it.</summary>
    public static string For(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);
}
