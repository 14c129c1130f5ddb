namespace Segno.Engine;

/// <summary>The folder in which each operating system keeps the data of programs.</summary>
public static class UserFolder
{
    /// <summary>Returns the folder for a program. It may not exist, and there may be no permission to create it.</summary>
    public static string For(string program) =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);
}
