namespace Quorvanel.Content;

/// <summary>
/// All suits of armour. Players recognise each from afar by its outline, and it has a main colour, a trim and one accent.
/// </summary>
internal static class ArmorDesigns
{
    public static readonly ArmorDesign[] All =
    [
        // The suit of an explorer, with a wide-brimmed hat.
        new("Leather", new(0x9A6438, 0xD9B277, 0xC9C9C9, 0x6B4426),
            ArmorHelmets.Cap, ArmorChests.Jacket, ArmorArms.Sleeve, ArmorLegs.Breeches, ArmorBoots.Soft)
        {
            OnHead = [new('a', -7, 1, -7, 7, 2, 7), new('a', -3, 4, -3.5f, 3, 6, 3.5f)],
        },

        // The suit has a coif of mail below a pointed cap.
        new("Chainmail", new(0x8E98A5, 0x5E6773, 0xE3B23C, 0x8A5A34),
            ArmorHelmets.Coif, ArmorChests.Hauberk, ArmorArms.Mail, ArmorLegs.Chausses, ArmorBoots.Soft)
        {
            OnHead = [new('a', -4.8f, 2.5f, -4.8f, 4.8f, 5, 4.8f), new('a', -3, 5, -3, 3, 7, 3), new('t', -1, 7, -1, 1, 9.5f, 1)],
        },

        // The suit of a knight, with a low ridge on the helmet and round shoulders.
        new("Iron", new(0xC3CAD2, 0x7D8794, 0xE8ECF0, 0x4A5462),
            ArmorHelmets.Great, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Sabatons)
        {
            OnHead = [new('t', -0.7f, 4, -5, 0.7f, 6, 5)],
            OnArm = [new('a', -3.2f, 3.5f, -3.2f, 3.2f, 7, 3.2f)],
        },

        // The suit has boulders on head and shoulders, with moss on top.
        new("Stone", new(0x8B8F96, 0x6E9A48, 0xC9D2A0, 0x5A4632),
            ArmorHelmets.Open, ArmorChests.Slabs, ArmorArms.Boulder, ArmorLegs.Slabs, ArmorBoots.Clogs)
        {
            OnHead = [new('r', -5.5f, 2.5f, -5.5f, 5.5f, 6, 5.5f), new('t', -4, 6, -5, 5, 7, 3)],
            OnArm = [new('r', -4, 2, -4, 4, 8, 4), new('t', -3, 8, -3, 4, 9, 4)],
        },

        // The suit is a boiler with two chimneys on its back.
        new("Metal", new(0x6E7C8C, 0xC97B4A, 0xF4CE46, 0x2E3640),
            ArmorHelmets.Great, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Thrusters)
        {
            OnChest =
            [
                new('b', -4, -4, -6, 4, 5, -2.5f), new('t', 1.5f, 5, -6, 3.5f, 15, -4), new('b', 1, 15, -6.5f, 4, 17, -3.5f),
            ],
        },

        // Three tall crystals grow from the helmet, and one from each shoulder.
        new("Diamond", new(0x4FD6DC, 0xDFFBFF, 0x2F7FE0, 0x1F6C86),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Sabatons)
        {
            OnHead =
            [
                new('a', -1.5f, 4, -1.5f, 1.5f, 9, 1.5f), new('t', -0.7f, 9, -0.7f, 0.7f, 11, 0.7f),
                new('a', 2.5f, 4, -1, 4.5f, 7.5f, 1), new('t', 3, 7.5f, -0.5f, 4, 9, 0.5f),
            ],
            OnArm = [new('a', -1.5f, 6, -1.5f, 1.5f, 9, 1.5f), new('t', -0.7f, 9, -0.7f, 0.7f, 10.5f, 0.7f)],
        },

        // The suit of a king, with a crown and a long red cape.
        new("Gold", new(0xF2BE35, 0xFFF0A8, 0xD8343F, 0x9A2A38),
            ArmorHelmets.Circlet, ArmorChests.Cuirass, ArmorArms.Pauldron, ArmorLegs.Tassets, ArmorBoots.Jewelled)
        {
            OnHead =
            [
                new('a', -4.8f, 3, 3.8f, 4.8f, 5, 4.8f), new('a', -4.8f, 3, -4.8f, 4.8f, 5, -3.8f), new('a', 3.8f, 3, -4, 4.8f, 5, 4),
                new('a', -1, 5, 3.8f, 1, 8, 4.8f), new('a', 3, 5, 3.3f, 4.8f, 7, 4.8f), new('a', 3, 5, -4.8f, 4.8f, 7, -3.3f),
                new('g', -0.6f, 5.5f, 4.8f, 0.6f, 6.7f, 5.2f),
            ],
            OnChest = [new('s', -5, -14, -4, 5, 5, -3), new('w', -6, 4.5f, -4.5f, 6, 6.5f, -2.5f)],
        },

        // The suit has a backpack with a bedroll, and goggles on the helmet.
        new("Soldier", new(0x6B7F44, 0xC2B280, 0x7FD0E8, 0x3C4A2A),
            ArmorHelmets.Cap, ArmorChests.Jacket, ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced)
        {
            OnHead = [new('a', -5, 1, -5, 5, 2, 5.5f), new('k', -4.5f, 2.5f, 4, 4.5f, 4.5f, 5), new('g', 0.6f, 2.8f, 5, 3.6f, 4.2f, 5.5f)],
            OnChest = [new('s', -4, -5, -7, 4, 4, -2.5f), new('t', -6, 4, -7, 6, 7, -4)],
        },

        // The suit has a scorpion's tail that curls over the head.
        new("Scorpio", new(0xB5482A, 0xF0B04A, 0x9BE04A, 0x3A1E1A),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Clawed)
        {
            OnChest =
            [
                new('a', -2, -4, -5.5f, 2, 0, -2), new('b', -1.7f, -1, -8.5f, 1.7f, 3, -5), new('a', -1.7f, 3, -10, 1.7f, 9, -7),
                new('b', -1.5f, 9, -10, 1.5f, 17, -7.5f), new('a', -1.5f, 17, -9, 1.5f, 20, -4), new('b', -1.3f, 18, -4, 1.3f, 20.5f, 1),
                new('t', -1.5f, 17.5f, 1, 1.5f, 20, 4), new('g', -0.6f, 15.5f, 3, 0.6f, 18, 5),
            ],
        },

        // The suit is of black glass, with jagged horns, and shards on the shoulders.
        new("Obsidian", new(0x3A2F55, 0x7A5CC0, 0xFF7A2E, 0x1C1730),
            ArmorHelmets.Mask, ArmorChests.Slabs, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Sabatons)
        {
            OnHead = [new('a', 4, 1, -1.5f, 7, 4, 1.5f), new('a', 5.5f, 4, -1, 7.5f, 8, 1), new('g', 6.5f, 8, -0.6f, 7.8f, 11, 0.6f)],
            OnArm = [new('a', -2.5f, 5, -2.5f, 2.5f, 8, 2.5f), new('t', -1, 8, -1, 1, 10, 1)],
        },

        // Cubes float above the head and shoulders of this suit.
        new("Gravitite", new(0xE070C0, 0xFFD9F2, 0x6FF0E8, 0x5A2A70),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Circuit, ArmorLegs.Tights, ArmorBoots.Thrusters)
        {
            OnHead = [new('a', -2, 7, -2, 2, 11, 2), new('g', -1, 5.2f, -1, 1, 6, 1)],
            OnArm = [new('a', -1.5f, 8, -1.5f, 1.5f, 11, 1.5f)],
        },

        // The suit of a magician, with a hat that is bent at its tip.
        new("Mystery", new(0x6A4FB0, 0xE8C860, 0x5FF0C0, 0x33266A),
            ArmorHelmets.Circlet, ArmorChests.Robe, ArmorArms.Robe, ArmorLegs.Gown, ArmorBoots.Soft)
        {
            OnHead =
            [
                new('s', -8, 2.5f, -8, 8, 3.5f, 8), new('t', -4.8f, 3.5f, -4.8f, 4.8f, 5, 4.8f), new('s', -4.3f, 5, -4.3f, 4.3f, 8, 4.3f),
                new('s', -3, 8, -3.5f, 3, 11, 2.5f), new('s', -1.8f, 11, -4, 1.8f, 14, 0), new('s', -1, 13, -7, 1, 15, -3),
                new('g', -1.2f, 5.5f, 4.3f, 1.2f, 7.5f, 4.9f),
            ],
        },

        // The suit of an ancient hero, with a crest of red hair across the helmet, and a red cloak.
        new("Brave", new(0xCE8F44, 0xF3D898, 0xD8343F, 0xA82A30),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Bands, ArmorLegs.Kilt, ArmorBoots.Sandals)
        {
            OnHead = [new('t', -0.8f, 4, -3, 0.8f, 6, 4), new('g', -1, 6, -6, 1, 10, 5), new('g', -1, -2, -8, 1, 8, -5.5f)],
        },

        // The suit has wings on the helmet, and a blue cape.
        new("Paladin", new(0xD5DCE4, 0xE8B83A, 0x4F9BE8, 0x2F5FB8),
            ArmorHelmets.Great, ArmorChests.Tabard, ArmorArms.Pauldron, ArmorLegs.Greaves, ArmorBoots.Sabatons)
        {
            OnHead =
            [
                new('t', 4.2f, 0, -1.5f, 5.5f, 3, 1.5f), new('w', 5, 1, -4, 6.2f, 5, 1), new('w', 5.3f, 4, -6.5f, 6.5f, 8, -1.5f),
                new('w', 5.6f, 7, -8.5f, 6.8f, 11, -5),
            ],
            OnChest = [new('s', -5, -14, -4, 5, 5.5f, -3)],
        },

        // The suit of a ghost: a sheet that trails behind, with a curl above the head.
        new("GhostFace", new(0xE9F0F4, 0x8795A6, 0x9FE8FF, 0xB8C8D8),
            ArmorHelmets.Mask, ArmorChests.Jacket, ArmorArms.Tatters, ArmorLegs.Rags, ArmorBoots.Soft)
        {
            OnHead = [new('a', -3, 4, -4, 3, 6.5f, 2), new('a', -2, 6, -6, 2, 8.5f, -1), new('a', -1, 7, -9, 1, 9, -5)],
            OnChest =
            [
                new('a', -6, -8, -5, 6, 5.5f, -3), new('a', -6, -13, -6, -3.5f, -8, -4), new('a', -1.2f, -15, -6, 1.2f, -8, -4),
                new('a', 3.5f, -13, -6, 6, -8, -4),
            ],
        },

        // The suit has a fan of long feathers behind the head.
        new("Maya", new(0x3FB889, 0xF0C040, 0xE0483A, 0xF0E4C4),
            ArmorHelmets.Circlet, ArmorChests.Collar, ArmorArms.Bands, ArmorLegs.Kilt, ArmorBoots.Sandals)
        {
            OnHead =
            [
                new('t', -5, 1, -5.5f, 5, 5, -4), new('g', -1.3f, 5, -5.5f, 1.3f, 15, -4.5f), new('a', 1.5f, 5, -5.4f, 4, 13.5f, -4.4f),
                new('t', 4.2f, 3, -5.3f, 6.5f, 11, -4.3f), new('g', 6.7f, 1, -5.2f, 9, 8, -4.2f),
            ],
        },

        // The suit of an astronaut, with two tanks and an antenna.
        new("Galaxy", new(0x8A4FD8, 0xC8D4F0, 0x5FE8FF, 0x1A1A58),
            ArmorHelmets.Visor, ArmorChests.Night, ArmorArms.Night, ArmorLegs.Stars, ArmorBoots.Thrusters)
        {
            OnHead =
            [
                new('t', -5.5f, -5, -5.5f, 5.5f, -3.5f, 5.5f), new('t', 4.2f, -1.5f, -1.5f, 5.8f, 1.5f, 1.5f),
                new('t', -5.3f, 1.5f, -0.4f, -4.5f, 9, 0.4f), new('g', -5.9f, 9, -1, -3.9f, 11, 1),
            ],
            OnChest = [new('t', 0.4f, -5, -6.5f, 4.4f, 6, -2.5f), new('g', 1.2f, -7, -5.5f, 3.6f, -5, -3.5f)],
        },

        // The suit of a motorcyclist, with a peaked helmet and a scarf in the wind.
        new("RoadRider", new(0x30343E, 0xF07A28, 0x58B8E8, 0xD03A30),
            ArmorHelmets.Visor, ArmorChests.Jacket, ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced)
        {
            OnHead = [new('t', -4.5f, 3.5f, 3, 4.5f, 4.7f, 9), new('t', -1, 4.3f, -5, 1, 5.5f, 4)],
            OnChest = [new('s', -5, 5, -3.5f, 5, 7, 3.5f), new('s', 0.5f, 4, -9, 3, 6.5f, -3), new('s', 1, 3, -14, 3.5f, 5.5f, -9)],
        },

        // The suit of the god of the sea, with fins and a crown like a trident.
        new("Neptune", new(0x2FA6B8, 0xF2C94A, 0xFF8A7A, 0x1B5A8A),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Greaves, ArmorBoots.Sabatons)
        {
            OnHead =
            [
                new('t', -4.5f, 4, 3, 4.5f, 5.5f, 4.5f), new('t', -0.7f, 5.5f, 3.2f, 0.7f, 12, 4.4f), new('t', 3.2f, 5.5f, 3.2f, 4.5f, 10, 4.4f),
                new('g', 4.5f, -3, -2, 8, 2, -1), new('g', 4.5f, 2, -2, 6.5f, 4, -1),
            ],
            OnArm = [new('g', -0.5f, -3, -6, 0.5f, 2, -2)],
        },

        // The suit has a gas mask with two filters under a hood.
        new("Stalker", new(0x59624A, 0x9A7A48, 0xB8F04A, 0x2E3328),
            ArmorHelmets.Mask, ArmorChests.Jacket, ArmorArms.Jacket, ArmorLegs.Cargo, ArmorBoots.Laced)
        {
            OnHead =
            [
                new('s', -5.3f, 4, -5.3f, 5.3f, 5.5f, 5), new('s', 4.2f, -4.5f, -5.3f, 5.3f, 4, 3), new('s', -5, -4.5f, -5.5f, 5, 4, -4.5f),
                new('b', -1.5f, -4, 4, 1.5f, -1, 7), new('t', 2, -4.5f, 4, 4.5f, -2, 7.5f),
            ],
            OnChest = [new('s', -3, -3, -5, 3, 5, -2.5f)],
        },

        // The suit has a ring of light above white shells.
        new("Avatar", new(0xEEF2F6, 0xE8C050, 0x3FD0FF, 0x3A5A9A),
            ArmorHelmets.Circlet, ArmorChests.Cuirass, ArmorArms.Circuit, ArmorLegs.Tights, ArmorBoots.Sabatons)
        {
            OnHead = [new('t', -4.5f, 8, 3.3f, 4.5f, 9, 4.5f), new('t', -4.5f, 8, -4.5f, 4.5f, 9, -3.3f), new('t', 3.3f, 8, -3.3f, 4.5f, 9, 3.3f)],
            OnChest = [new('g', 1, 1, -4, 4, 4, -2.5f), new('w', 3, 3, -4, 8, 6, -3), new('w', 7, 5, -4, 11, 9, -3)],
        },

        // The suit has crystals along head and back, like a lizard.
        new("Zanite", new(0x8C5FE0, 0xD8C8FF, 0x55F0D0, 0x3A3A58),
            ArmorHelmets.Open, ArmorChests.Slabs, ArmorArms.Plates, ArmorLegs.Tassets, ArmorBoots.Sabatons)
        {
            OnHead =
            [
                new('t', -0.8f, 4, 2, 0.8f, 7, 4.5f), new('t', -0.8f, 4, -2, 0.8f, 9, 1), new('t', -0.8f, 3, -7, 0.8f, 8, -3),
            ],
            OnChest = [new('t', -0.8f, 1, -8, 0.8f, 5, -2), new('t', -0.8f, -3, -6.5f, 0.8f, 0, -2), new('t', -0.8f, -6, -5, 0.8f, -4, -2)],
            OnArm = [new('t', -0.8f, 6, -2, 0.8f, 9, 1)],
        },

        // The suit has a high collar around a mask, and a cloak with the points of a bat's wing.
        new("Phantom", new(0x2C3350, 0xB8C8E0, 0x62F0FF, 0x161A2C),
            ArmorHelmets.Mask, ArmorChests.Robe, ArmorArms.Tatters, ArmorLegs.Rags, ArmorBoots.Clawed)
        {
            OnChest =
            [
                new('a', -6, 5, -6, 6, 12, -5), new('a', 5, 5, -5, 6, 11, 0), new('a', 4, 12, -6, 6, 15, -5),
                new('a', -8, -8, -4.5f, 8, 5, -3), new('a', 6, -14, -4.5f, 8, -8, -3), new('a', 2, -12, -4.5f, 4, -8, -3),
            ],
        },

        // The suit of a dragon, with small wings and horns that curve back.
        new("Legend", new(0xB8282F, 0xF2C53C, 0x4FE0A0, 0x3A1418),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Plates, ArmorLegs.Tassets, ArmorBoots.Clawed)
        {
            OnHead =
            [
                new('t', 2, 3.5f, 0, 4.5f, 7, 2.5f), new('t', 2.3f, 6, -4, 4.3f, 8.5f, 1), new('t', 2.6f, 7.5f, -8, 4, 9.5f, -3.5f),
                new('a', -3, 1.5f, 4, 3, 4, 7.5f), new('k', 1, 3, 7.3f, 2, 4, 7.7f),
            ],
            OnChest = [new('a', 1, 1, -4, 8, 3, -3), new('a', 7, 2, -4, 9, 10, -3), new('t', 3, -4, -4, 5, 1, -3.2f), new('t', 6, -2, -4, 8, 1, -3.2f)],
        },

        // The suit of a phoenix, with great wings of fire and a beak.
        new("Phoenix", new(0xE8482A, 0xFFA62E, 0xFFE866, 0x8A1A20),
            ArmorHelmets.Open, ArmorChests.Cuirass, ArmorArms.Sleeve, ArmorLegs.Greaves, ArmorBoots.Clawed)
        {
            OnHead =
            [
                new('g', -1.2f, 0.5f, 4, 1.2f, 3, 7), new('a', -0.8f, 4, -2, 0.8f, 8, 1), new('t', -0.8f, 4, -6, 0.8f, 10, -2.5f),
            ],
            OnChest =
            [
                new('a', 1, -2, -4, 6, 6, -3), new('a', 6, 2, -4.3f, 10, 10, -3.3f), new('t', 10, 5, -4.6f, 13, 14, -3.6f),
                new('g', 13, 9, -4.9f, 15, 17, -3.9f), new('t', 6, -5, -4.3f, 8, 2, -3.3f), new('t', 2, -7, -4, 4, -2, -3),
            ],
        },

        // The suit has a wolf's head above the forehead, and a mane.
        new("WildPower", new(0x7A4A2A, 0xD8A84A, 0x58E060, 0x9AA0A8),
            ArmorHelmets.Circlet, ArmorChests.Pelt, ArmorArms.Fur, ArmorLegs.Pelt, ArmorBoots.Furred)
        {
            OnHead =
            [
                new('f', -5, 1.5f, -5, 5, 6, 5), new('f', -2.5f, 1.5f, 5, 2.5f, 4, 9), new('k', -1, 3.3f, 9, 1, 4.3f, 9.5f),
                new('g', 1.7f, 4.2f, 5, 3.5f, 5.2f, 5.4f), new('f', 2.5f, 6, -1, 5, 9.5f, 1), new('w', 1.2f, 0.5f, 7.5f, 2.2f, 1.5f, 8.5f),
                new('f', -6, -6, -6.5f, 6, 4, -4.5f),
            ],
        },

        // The suit has a planet with its ring on the helmet.
        new("Saturn", new(0xE0B878, 0xFFF0C8, 0xFF9A3C, 0x3A2A70),
            ArmorHelmets.Open, ArmorChests.Night, ArmorArms.Night, ArmorLegs.Stars, ArmorBoots.Thrusters)
        {
            OnHead =
            [
                new('a', -3, 4, -3, 3, 5.5f, 3),
                new('t', -9, 2, 6.5f, 9, 2.8f, 9), new('t', -9, 2, -9, 9, 2.8f, -6.5f), new('t', 6.5f, 2, -6.5f, 9, 2.8f, 6.5f),
            ],
        },
    ];
}
