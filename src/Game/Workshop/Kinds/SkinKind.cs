using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;

namespace Quorvanel;

/// <summary>The player's own skins, identified by their file names. The document's icon is the skin itself.</summary>
internal sealed class SkinKind : IWorkshopKind
{
    private static IEnumerable<ItemSkin> Skins => ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind);

    public IWorkshopCreation? Find(string id) =>
        Skins.OfType<ItemSkinCustomized>().FirstOrDefault(skin => skin.name == id || GetDocumentId(skin.name) == id) is { } found
            ? new Creation(found)
            : null;

    /// <summary>Returns the skin's name, or another id if the name contains characters that ids can't have.</summary>
    public string GetDocumentId(string name) => DocumentIdOf(name);

    public IWorkshopContent? Read(byte[] bytes, string name) => Decode(bytes) == null ? null : new Content(bytes);

    private static string DocumentIdOf(string name) => WorkshopRules.IsDocumentId(name)
        ? name
        : $"skin-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)))}";

    private static Texture? Decode(byte[] bytes) => ItemSkinsManager.DecodeSkin(ItemSkin.PlayerKind, bytes) is { } skin
        ? PanelCraftSkinUtils.ConvertLegencySkin(skin)
        : null;

    private static string FingerprintOf(Texture skin) =>
        Convert.ToHexString(SHA256.HashData(MemoryMarshal.AsBytes(skin.Pixels)));

    private sealed class Creation(ItemSkinCustomized skin) : IWorkshopCreation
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
    /// The content of a shared skin. Lists hold many skins, and a large one takes megabytes once it is decoded, so the texture
    /// can be collected when nothing shows it.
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
        /// Whether a name is free: no skin has it, or is shared under it. Some file systems ignore case, and a file that could not
        /// be read is not among the listed skins.
        /// </summary>
        private static bool IsFree(string name) =>
            VEPath.IsPlainName(name)
            && !Skins.Any(skin => skin.name.Equals(name, StringComparison.OrdinalIgnoreCase) || DocumentIdOf(skin.name) == name)
            && !File.Exists(Path.Combine(ItemSkinCustomized.GetPathSkins(ItemSkin.PlayerKind), $"{name}.png"));
    }
}
