using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the menu's model of the beach level: the path leads to the loudspeaker in the pelican's pouch.</summary>
internal static class DespacitoModel
{
    public static void Build(MenuModel model)
    {
        const float size = 0.35f;
        model.Add("Cylinder 40", "#5CC4AE", new(0, -0.25f, 0), new(5.8f, 0.5f, 5.8f));
        model.Add("Cylinder 40", "#17625A", new(0, -0.65f, 0), new(5.2f, 0.3f, 5.2f));
        model.AddWay("#0B3D3A", new(1.6f, 0, -1.9f), new(0.5f, 0, -1.9f), new(0.5f, 0, -0.7f), new(-0.3f, 0, -0.7f));
        DespacitoPaints paints = new();
        var bird = model.Parts.Part("Pelican", new(-1.5f, 2.6f, -0.1f), new(0, -45, 0));
        bird.Transform.LocalScale = new(size, size, 1);
        Pelican pelican = new(paints);
        pelican.AddNeck(bird, 0, new(-2, -9, 3.4f), new(-2.8f, -5, 2.8f), new(-2.2f, -1.6f, 2.3f), new(-0.2f, 0, 2.3f));
        pelican.AddHead(bird, 4, 8, 6.6f, isAsleep: true).Part("Loudspeaker", new(0, -3.4f, -0.7f)).AddSleepingLoudspeaker(paints, 0, 2.3f, 90);
        model.Dance(0.4f, bird);
    }
}
