using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Quorvanel;

/// <summary>The player's own skins, known by the names of their files. The icon object holds all there is of one.</summary>
internal sealed class SkinKind : IWorkshopKind
{
    private static IEnumerable<ItemSkin> Skins => ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind);

    public IWorkshopThing? Find(string id) =>
        Skins.OfType<ItemSkinCustomized>().FirstOrDefault(skin => skin.name == id || GetDocumentId(skin.name) == id) is { } found
            ? new Thing(found)
            : null;

    /// <summary>The player may have named the file in any script, which no id can hold.</summary>
    public string GetDocumentId(string name) => WorkshopRules.IsDocumentId(name)
        ? name
        : $"skin-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)))}";

    public IWorkshopContent? Read(byte[] bytes) => Decode(bytes) == null ? null : new Content(bytes);

    private static Texture? Decode(byte[] bytes) => ItemSkinsManager.DecodeSkin(ItemSkin.PlayerKind, bytes) is { } skin
        ? PanelCraftSkinUtils.ConvertLegencySkin(skin)
        : null;

    private static string FingerprintOf(Texture skin) =>
        Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(skin.Pixels)));

    private sealed class Thing(ItemSkinCustomized skin) : IWorkshopThing
    {
        public Texture Icon { get; } = ItemSkin.CreateSkinPreviewForPlayer(skin.skin);
        public Texture Skin => skin.skin;
        public DateTime Updated => VEPlayerData.Items.GetSkinUpdatedTime(skin.name);

        public IEnumerator<Wait> LoadIcon()
        {
            yield break;
        }

        public Task<string> GetFingerprint() => Task.FromResult(FingerprintOf(skin.skin));

        public Task<byte[]?> Export() => Task.Run<byte[]?>(() => Images.EncodePng(skin.skin));

        public void Delete() => ItemSkinsManager.DeleteSkinCustomized(skin);
    }

    /// <summary>
    /// Lists hold many skins, of which few are looked at. A large one takes megabytes once it is decoded, so it is kept only while
    /// something shows it.
    /// </summary>
    private sealed class Content(byte[] bytes) : IWorkshopContent
    {
        private readonly WeakReference<Texture?> _skin = new(null);

        public Texture Skin
        {
            get
            {
                if (!_skin.TryGetTarget(out var skin))
                    _skin.SetTarget(skin = Decode(bytes)!);
                return skin;
            }
        }

        public string Fingerprint => FingerprintOf(Skin);

        public string ChooseId(string documentId) => IsFree(documentId) ? documentId : Guid.NewGuid().ToString();

        public bool Install(Texture icon, string id) =>
            ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, Skin, id) != null;

        /// <summary>
        /// Some systems take names that differ in case for one file, and a file that could not be read is no listed skin.
        /// </summary>
        private static bool IsFree(string name) =>
            VEPath.IsPlainName(name) && !Skins.Any(skin => skin.name.Equals(name, StringComparison.OrdinalIgnoreCase))
            && !File.Exists(Path.Combine(ItemSkinCustomized.GetPathSkins(ItemSkin.PlayerKind), $"{name}.png"));
    }
}
