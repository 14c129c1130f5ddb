namespace Segno.Tools;

/// <summary>The menu model of a concert grand.</summary>
internal static class PianoModel
{
    private const float Size = 0.29f;

    public static void Build(MenuModel model)
    {
        model.Add("Cylinder 48", "#27345F", new(0, -0.3f, 0), new(6, 0.6f, 6));
        model.Add("Cylinder 48", "#D9A54E", new(0, -0.66f, 0), new(6.1f, 0.14f, 6.1f));
        var piano = GrandPiano.Build(model.Paint("#141B3C"), model.Paint("#D9A54E"), model.Paint("#F8E0A8"), model.Paint("#C8D0E8"), model.Paint("#0C1128"));
        piano.SetParent(model.Parts, keepWorldPose: false);
        piano.Transform.LocalScale = new(Size);
        (piano.Transform.LocalPosition, piano.Transform.LocalEulerAngles) = (new(-2, 0, 0.9f), new(0, 90, 0));
        model.AddWay("#D8434F", new(-1.4f, 0, -2.1f), new(0.1f, 0, -2.1f), new(0.1f, 0, -0.7f), new(2.6f, 0, -0.7f));
    }
}
