using System.Globalization;

namespace Segno.Game;

// Converts the state of all packages to a single text and back. Each package ends with "$", each of its values with "#".
public sealed partial class AssetBundleStorage
{
    private const int MinValues = 7;

    public string ToSavedString() => string.Concat(bundles.Select(static bundle => string.Create(CultureInfo.InvariantCulture,
        $"{bundle.Name}#{bundle.IsDownloaded}#{bundle.IsDownloading}#{bundle.Progress:G7}"
                + $"#{bundle.IsInBuild}#{bundle.CRC}#{bundle.Size:G7}#{bundle.Version}#$")));

    /// <summary>Reads a text from <see cref="ToSavedString"/>. Unreadable entries are left out.</summary>
    public static AssetBundleStorage FromSavedString(string text)
    {
        var storage = new AssetBundleStorage();
        foreach (var record in text.Split('$'))
        {
            var values = record.Split('#');
            if (values.Length < MinValues) continue;
            try
            {
                var version = values.ElementAtOrDefault(MinValues) is { Length: > 0 } last ? int.Parse(last, CultureInfo.InvariantCulture) : 1;
                storage.AddBundle(values[0], bool.Parse(values[1]), bool.Parse(values[2]), Number(values[3]), bool.Parse(values[4]),
                    uint.Parse(values[5], CultureInfo.InvariantCulture), Number(values[6]), version);
            }
            catch (Exception exception) when (exception is FormatException or OverflowException)
            {
                Log.Error($"What was saved of the package {values[0]} cannot be read: {exception.Message}");
            }
        }

        return storage;
    }

    /// <summary>
    /// Applies the saved state to the packages that do not ship with the game. Deletes packages whose saved version differs, so that they can
    /// be downloaded again.
    /// </summary>
    public void MergeFrom(AssetBundleStorage saved)
    {
        foreach (var bundle in bundles)
        {
            if (bundle.IsInBuild) continue;
            foreach (var last in saved.bundles)
            {
                if (last.Name != bundle.Name) continue;
                if (last.Version != bundle.Version)
                {
                    DatabaseAssetBundle.DeleteBundle(bundle.Name);
                    bundle.IsDownloaded = false;
                }
                else if (last.IsInBuild)
                {
                    bundle.IsDownloaded = DatabaseAssetBundle.BundleExist(bundle.Name);
                }
                else
                {
                    bundle.IsDownloaded = last.IsDownloaded;
                    bundle.IsDownloading = last.IsDownloading;
                    bundle.Progress = last.Progress;
                    bundle.CRC = last.CRC;
                }
            }
        }
    }

    private static float Number(string text) =>
        float.Parse(text, CultureInfo.InvariantCulture) is var number && float.IsFinite(number) ? number : throw new FormatException($"{text} is no number");
}
