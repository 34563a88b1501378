using CodeBase.Infrastructure.Factories;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using CharacterEntity = CodeBase.Infrastructure.Systems.ResourceSystem.CharacterEntity;

/// <summary>
/// The application's one register of stickmen. It finds their saves, and keeps an inactive template of each to spawn copies from.
/// </summary>
public static partial class StickmanDatabase
{
    public const string EntityResourcePath = "StaticData/GameEntities/Characters/Stickmans/Stickman";

    /// <summary>Holds a template from the moment its making begins, so that two quick spawns share one.</summary>
    private static readonly Dictionary<Guid, Task<Humanoid?>> Templates = [];

    private static SceneObject _keeper = null!;
    private static Humanoid? _cachedBaseStickman;

    static StickmanDatabase() => Runtime.OnReset(() =>
    {
        (Changed, _cachedBaseStickman) = (null, null);
        Templates.Clear();
        PathToSaveDictionary.Clear();
        ReportedFolders.Clear();
        ForgetMods();
    });

    /// <summary>
    /// The set of known stickmen may have changed. A scan raises it too, so a listener that scans must not listen meanwhile.
    /// </summary>
    public static event Action? Changed;

    /// <summary>The body of every stickman.</summary>
    public static CharacterEntity Entity { get; private set; } = null!;

    public static void InitializeOnBeforeSceneLoad()
    {
        Entity = Assets.ByPath.Load<CharacterEntity>(EntityResourcePath)!;
        _keeper = new SceneObject("Stickman templates") { OutlivesScenes = true };
        ModClient.Current.OperationReported += InstallationMananagerOnEvent;
        Host.Quitting += ApplicationOnQuitting;
    }

    public static bool Has(Guid id) => TryGet(id, out _);

    public static bool TryGet(Guid id, out Humanoid? template) =>
        (template = Templates.GetValueOrDefault(id) is { IsCompletedSuccessfully: true } made ? made.GetAwaiter().GetResult() : null)
            is not null;

    /// <summary>
    /// Of saves that share an id, such as two uploads of one stickman, the template is of the one that was registered last.
    /// </summary>
    public static async Task<RegisterResult> Register(RegisterArgs args)
    {
        while (Templates.GetValueOrDefault(args.Id) is { IsCompleted: false } making)
            await making;

        if (TryGet(args.Id, out Humanoid? known) && (known!.StickmanName, known.FaceTexture) == (args.Name, args.FaceTexture))
        {
            Log.Warning($"Stickman {known.MakeStickmanFullName()} duplicate registration attempt.");
        }
        else
        {
            known?.SceneObject.Destroy();
            Templates[args.Id] = MakeTemplate(args);
        }

        return new RegisterResult(await Templates[args.Id]);
    }

    /// <summary>Has the copies that are made from now on bear the name and the id that the stickman was saved with.</summary>
    public static void Reregister(Guid formerId, Humanoid stickman)
    {
        if (!TryGet(formerId, out Humanoid? template))
            return;

        template!.SetIdentity(stickman.StickmanId, stickman.StickmanName);
        Templates.Remove(formerId, out Task<Humanoid?>? made);
        Templates[stickman.StickmanId] = made!;
    }

    /// <summary>Fails without a template, and when the copy is destroyed before it is ready.</summary>
    public static async Task<CreateResult> Create(CreateArgs args)
    {
        if (!args.Stickman.IsAlive())
            return default;

        SceneObject copy = EntityFactory.Instance.InstantiatePrefabAndInject(args.Stickman.SceneObject, args.Position, args.Rotation);
        copy.SetActive(true);
        Humanoid stickman = copy.Require<Humanoid>();
        await Wait.Until(() => !stickman.IsAlive() || stickman.IsInitialized);
        return new CreateResult(stickman.IfAlive());
    }

    public static async Task<CreateResult> CreateNew(CreateNewArgs args)
    {
        if (!TryGet(args.Guid, out Humanoid? template))
        {
            Guid id = args.Guid == Guid.Empty ? Guid.NewGuid() : args.Guid;
            template = (await Register(RegisterArgs.Make(id, args.Name, args.FaceTexture))).Stickman;
        }

        return await Create(CreateArgs.Make(template));
    }

    public static async Task<CreateResult> TryRegisterAndCreate(StickmanSave save, CreateArgs args) =>
        await Create(args with { Stickman = (await Register(await RegisterArgs.MakeAsync(save))).Stickman });

    /// <summary>Keeps one faceless body, so that what it is made of is loaded before the first stickman needs it.</summary>
    public static async Task TryCacheBaseStickman() => _cachedBaseStickman ??= await MakeBody();

    private static async Task<Humanoid?> MakeBody() =>
        await EntityFactory.Instance.CreateEntityUninitialized(Entity, Vector3.Zero, Quaternion.Identity, _keeper.Transform) as Humanoid;

    private static async Task<Humanoid?> MakeTemplate(RegisterArgs args)
    {
        if (await MakeBody() is not { } template)
            return null;

        if (args.Id == Guid.Empty)
            Log.Error("Id is empty!");

        template.SetStickmanAll(args.Id, args.Name, args.FaceTexture, args.FaceSprite);
        template.SceneObject.Name = template.MakeStickmanFullName();
        Changed?.Invoke();
        Log.Info($"Stickman DB: added {template.SceneObject.Name}");
        return template;
    }

    private static void ApplicationOnQuitting()
    {
        PathToSaveDictionary.Clear();
        Templates.Clear();
        ModClient.Current.Stop().Unawaited();
        Log.Info("Stickman database cleared static fields.");
    }

    public readonly record struct RegisterArgs(Guid Id, string Name, Texture FaceTexture, Sprite FaceSprite)
    {
        public static RegisterArgs Make(Guid id, string name, Texture faceTexture, Sprite? faceSprite = null) =>
            new(id, name, faceTexture, faceSprite ?? Sprite.From(faceTexture));

        public static RegisterArgs MakeNew(string name, Texture faceTexture) => Make(Guid.NewGuid(), name, faceTexture);

        public static async Task<RegisterArgs> MakeAsync(StickmanSave save) =>
            Make(save.Entry.GetId(), save.Name, await save.GetOrLoadFaceTextureAsync(), await save.LoadIcon());
    }

    public readonly record struct RegisterResult(Humanoid? Stickman)
    {
        public bool Success => Stickman is not null;
    }

    /// <param name="Guid">Empty for a new identity.</param>
    public readonly record struct CreateNewArgs(Guid Guid, string Name, Texture FaceTexture)
    {
        private const int LongestName = 16;

        /// <summary>A new stickman, named after its picture.</summary>
        public static CreateNewArgs Make(Texture faceTexture) =>
            Make(faceTexture.AssetName[..Math.Min(faceTexture.AssetName.Length, LongestName)], faceTexture);

        public static CreateNewArgs Make(string name, Texture faceTexture) => MakeFull(Guid.Empty, name, faceTexture);

        public static CreateNewArgs MakeFull(Guid guid, string name, Texture faceTexture) => new(guid, name, faceTexture);
    }

    public readonly record struct CreateArgs(Humanoid? Stickman, Vector3 Position, Quaternion Rotation)
    {
        public static CreateArgs Make(Humanoid? template = null) => new(template, Vector3.Zero, Quaternion.Identity);

        public static CreateArgs Make(Guid id) => Make(TryGet(id, out Humanoid? template) ? template : null);

        public CreateArgs WithPose(Vector3 position, Quaternion rotation) => this with { Position = position, Rotation = rotation };
    }

    public readonly record struct CreateResult(Humanoid? Stickman)
    {
        public bool Success => Stickman is not null;
    }
}
