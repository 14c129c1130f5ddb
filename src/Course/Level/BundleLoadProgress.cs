namespace Segno.Game;

/// <summary>The progress of loading a level's scene.</summary>
public sealed class BundleLoadProgress(SceneLoading loading)
{
    public Scene? Scene => loading.Scene;

    public float GetProgress() => loading.Progress;

    /// <summary>Returns whether loading has ended, successfully or not.</summary>
    public bool IsDone() => loading.IsDone;

    /// <summary>Unloads the scene as soon as loading has ended.</summary>
    public void Drop() => Routine.RunForever(UnloadWhenThere());

    private IEnumerator UnloadWhenThere()
    {
        if (!loading.IsDone) yield return loading;
        if (loading.Scene is { IsLoaded: true } scene) World.UnloadScene(scene);
    }
}
