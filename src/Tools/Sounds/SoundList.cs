namespace Segno.Tools;

/// <summary>
/// All short sounds, in the key of G. Most sound like soft blows on wood, felt or glass. Those of diamonds and crowns only use G and D, the root and
/// the fifth, because they are transposed to the current chord.
/// </summary>
public static class SoundList
{
    private static readonly Patch Wood = Patch.Mallet, Glass = Patch.Glass, Felt = Patch.Felt, Breath = Patch.Breath;

    public static readonly ShortSound[] All =
    [
        // Sounds of a run.
        new("Collision", 0.9, -4, (Patch.Kick, "c2/8", 0.9), (Breath, "c4/16", 0.7), (Glass, "r/64 d6 g5 d5/32 g4/8", 0.5), (Felt, "g2/8", 0.8)),
        new("Fall", 1, -10, (Patch.Mallet with { Drop = 12, DropTime = 0.22, Decay = 0.6 }, "g3/4", 0.8),
            (Breath with { Attack = 0.08 }, "c4/4", 0.4), (Felt, "r/16 g2/8", 0.7)),
        new("Water", 1.1, -9, (Breath with { Attack = 0.01 }, "c5/8 c4/4", 0.8),
            (Patch.Mallet with { Drop = -12, DropTime = 0.08, Decay = 0.25 }, "g4/32 d4/16 r/32 b3/16", 0.6)),
        new("Diamond", 0.8, -8.5, (Glass with { BellDepth = 1.7, BellTime = 0.3 }, "d6/32 g6/8", 0.6), (Glass, "r/32 g7/8", 0.28), (Wood, "d6/32", 0.4)),
        new("CrownCollected1", 1.2, -10, (Glass, "g5/16 d6/4", 0.7), (Wood, "g4/16 d5/8", 0.6)),
        new("CrownCollected2", 1.4, -10, (Glass, "g5/16 d6 g6/4", 0.7), (Wood, "g4/16 d5 g5/8", 0.6)),
        new("CrownCollected3", 2, -9, (Glass, "g5/16 d6 g6 d6&g&d7/2", 0.7), (Wood, "g4/16 d5 g5 d&g/8", 0.6)),
        new("Countdown", 0.4, -14, (Wood, "d5/16", 0.6), (Glass, "d6/16", 0.3)),

        // Sounds of buttons and panels.
        new("Click", 0.25, -13, (Wood, "g5/32", 0.5), (Felt, "g4/32", 0.4)),
        new("Back", 0.35, -13, (Wood, "d5/32 g4", 0.5)),
        new("Open", 0.5, -15, (Wood, "g4/32 b d5/16", 0.5), (Breath, "c4/16", 0.15)),
        new("Close", 0.5, -15, (Wood, "d5/32 b4 g/16", 0.5), (Breath, "c4/16", 0.15)),
        new("Denied", 0.45, -13, (Felt, "g3/16 g", 0.7), (Wood, "g3/16 g", 0.3)),

        // Sounds of rewards and payments.
        new("Coin", 0.5, -15, (Glass, "b5/32 e6/8", 0.6)),
        new("Heart", 0.9, -14, (Wood, "g4&b/16 b&d5/8", 0.6), (Glass, "r/16 d6/8", 0.4)),
        new("Cube", 0.45, -15, (Wood, "d4/32 d5/16", 0.7), (Felt, "d3/32", 0.6)),
        new("Reward", 1.6, -12, (Glass, "g5/16 b d6 g&b/4", 0.6), (Wood, "g4/16 b d5 g/8", 0.6)),
        new("Unlock", 1.4, -12, (Felt, "d3/32 g", 0.8), (Wood, "r/16 d5/16 g/8", 0.6), (Glass, "r/16 d6/16 g&b/4", 0.5)),
        new("CoinsCollecting", 0.35, -18, (Glass, "e6/32", 0.5)),
        new("CoinsCollected", 0.9, -14, (Glass, "b5/32 e6 g/32 b/8", 0.6), (Wood, "e5/32 g b/8", 0.4)),
        new("DiamondClick", 0.4, -16, (Glass, "g6/32", 0.6), (Wood, "g5/32", 0.4)),

        // Sounds of boxes and gifts.
        new("GiftDrop", 0.6, -12, (Patch.Kick, "c2/16", 0.5), (Felt, "g2/16 d3/32", 0.8), (Wood, "r/16 d4/32", 0.4)),
        new("GiftPopUp", 0.5, -15, (Wood, "d4/64 g b d5/16", 0.6)),
        new("GiftStartOpen", 0.8, -14, (Felt, "g3/32 a b d4", 0.6), (Breath, "c4/4", 0.25)),
        new("GiftOpening", 1.4, -12, (Glass, "d5/32 g b d6 g/4", 0.6), (Breath, "c4/8", 0.3)),
        // The game plays this sound at three and six times its speed.
        new("LuckyBoxLoterry", 0.75, -17, (Wood, "g3/8", 0.6)),
        new("LuckyBoxShowPrice", 1.5, -12, (Glass, "d6/16 b5 d6 g/4", 0.6), (Wood, "g4&b/16 r/8 b4&d5&g/8", 0.6)),
        new("LuckyBoxOpenChest", 1.1, -12, (Felt, "g2/16 d3", 0.8), (Glass, "r/8 g5/32 b d6/8", 0.5), (Breath, "c4/8", 0.3)),
        new("ChestScale", 0.45, -15, (Felt, "g3/32 d4/16", 0.7)),
        new("ChestScaleCartoon", 0.5, -15, (Wood, "g3/64 b d4 g/16", 0.7)),

        // Sounds of flying hearts and cubes, of bubbles and of a ball.
        new("Pumpkin1", 0.6, -15, (Wood, "b4&d5/16", 0.6), (Felt, "g3/16", 0.5)),
        new("Pumpkin2", 0.6, -16, (Wood, "d4/32 g b/16", 0.5), (Breath, "c4/8", 0.2)),
        new("BubbleDrop", 0.4, -15, (Patch.Mallet with { Drop = -9, DropTime = 0.05, Decay = 0.2 }, "d5/32", 0.7)),
        new("BubbleFill", 0.5, -15, (Patch.Mallet with { Drop = -14, DropTime = 0.12, Decay = 0.35 }, "g5/16", 0.7)),
        new("SoccerKick", 0.4, -11, (Patch.Kick, "c2/16", 0.7), (Felt, "d3/32", 0.8)),

        // The jingle at the start of the game.
        new("Splash", 2, -11, (Glass, "d5/8 g/16 b/8 a/16 d6&g/2", 0.6),
            (Wood, "d4/8 g/16 b/8 a/16 d5&g/4", 0.6), (Patch.WarmPad with { Attack = 0.25 }, "g3&d4&b/2+4", 0.35)),
    ];
}
