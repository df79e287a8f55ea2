/*
 * Turns the current game mode into a running scene. RecipeFor chooses the prefab, cell and music;
 * CreatGame loads the prefab, makes the scene and preloads the cell; Start then checks the cell,
 * answers the caller and starts the manager and the music after short delays. The callback hears
 * false when the mode, the prefab or the cell is missing, and true once the scene stands, which is
 * before its manager's Init. Loading takes time, so the steps compare their own visit number with
 * the shared one and stop silently when they are outdated.
 */
using Scripts_Game.Managers;
using static Tovel.Game.BoardShortcuts;

namespace Tovel.Game;

/// <summary>Builds the scene of the current game mode under the game root, and takes it down again.</summary>
public sealed class GamePlay : Component
{
    private const string CommonMusic = "common_gm.mp3", QuizMusic = "trivia_bgm.mp3";

    /// <summary>A scene without a cell template is no letter board and starts itself; one without music plays its world's.</summary>
    private sealed record Recipe(string Scene, GameScene Kind, string? Cell, string? Music);

    /// <summary>Counts creations and destructions, so that an answer for a scene that is gone can be told.</summary>
    private int visit;

    public Node? _GamePlay { get; private set; }

    public void CreatGame(Action<bool>? callback)
    {
        var mode = DataManager.ProcessData._GameMode;
        if (RecipeFor(mode) is not { } recipe)
        {
            callback?.Invoke(false);
            return;
        }
        // If this creation gets 1 and DestroyGame raises the count to 2 before the prefab arrives,
        // the answer finds 1 against 2 and returns; its callback is then not called at all.
        int thisVisit = ++visit;
        Load<Template>(recipe.Scene, template =>
        {
            if (thisVisit != visit)
                return;
            if (template == null)
            {
                callback?.Invoke(false);
                return;
            }
            // The scene kind and the theme are set before Make, so whatever reads them while the
            // scene is being built finds the new values.
            AppEngine.currentGameScene = recipe.Kind;
            Panel.Theme = $"skin-{AppEngine.GetSystem<GameSkinSystem>().CurSkin.ID}";
            _GamePlay = template.Make(Node);
            // The lists outlive a single game, hence the check that keeps a cell from being
            // entered twice.
            var cells = mode == GameMode.Classic ? GameMain.classicGameObject : GameMain.OtherPlayGameObject;
            if (recipe.Cell != null && !cells.Contains(recipe.Cell))
                cells.Add(recipe.Cell);
            PreLoadManager.PreLoadGameObject(PreLoadConst.preload_Prefab, cells, () =>
            {
                // The scene may have been taken down during this second wait too, so the number is
                // compared again.
                if (thisVisit == visit)
                    Start(recipe, callback);
            });
        });
    }

    public void DestroyGame()
    {
        // Also cancels a creation that is still loading and has no scene yet.
        visit++;
        Panel.Theme = "";
        _GamePlay?.Destroy();
    }

    private void Start(Recipe recipe, Action<bool>? callback)
    {
        // The scene already stands at this point, so it has to be taken down before the failure is
        // reported.
        if (recipe.Cell != null && PreLoadManager.GetPreLoad<Template>(PreLoadConst.preload_Prefab, recipe.Cell) == null)
        {
            DestroyGame();
            callback?.Invoke(false);
            return;
        }
        // Kept in a local, so that the delayed calls below test this scene and not one that has
        // since replaced it.
        var scene = _GamePlay;
        callback?.Invoke(true);
        if (recipe.Cell != null)
            Timer.Schedule(this, 0.1f, () =>
            {
                if (scene.Exists())
                    scene.Get<BaseGameManager>()!.Init();
            });
        Timer.Schedule(this, 0.3f, () =>
        {
            // The Classic and Elite recipes name no music and take that of the classic world; if
            // there is no world either, nothing new is played.
            string? music = recipe.Music ?? Levels.GetCurClassicWorld()?.BGMusic;
            if (scene.Exists() && music != null)
                AppEngine.SSoundManager.PlayBGM(music);
        });
    }

    private static Recipe? RecipeFor(GameMode mode)
    {
        var skin = AppEngine.GetSystem<GameSkinSystem>().CurSkin;
        // The order of the Classic arms matters: IsDTC wins over IsPlain, and what is left gets
        // the upgrade board. A mode without an arm gives null, which CreatGame answers with false.
        return mode switch
        {
            GameMode.Classic when Player.IsDTC =>
                new(skin.ClassicCrossGame, GameScene.GameClassicCross, skin.ClassicCrossCell, null),
            GameMode.Classic when Levels.IsPlain => new(skin.ClassicGame, GameScene.GameNormal, skin.ClassicCell, null),
            GameMode.Classic => new(skin.ClassicUpgradeGame, GameScene.GameClassicUpgrade, skin.ClassicUpgradeCell, null),
            GameMode.DailyCross => new(skin.DailyCrossGame, GameScene.GameDailyCross, skin.DailyCrossCell, CommonMusic),
            GameMode.OneWord => new(skin.FlashGame, GameScene.GameOneWord, skin.FlashCell, CommonMusic),
            GameMode.Elite => new(skin.CrossGame, GameScene.GameElite, skin.CrossCell, null),
            GameMode.DailyTheme => new(skin.DailyGame, GameScene.GameDaily, skin.DailyCell, CommonMusic),
            GameMode.TileGame => new("TileGameMain.prefab", GameScene.TileGame, null, "Tile_Main_Bgm.ogg"),
            GameMode.Activity => new("SpringGame.prefab", GameScene.GameSpring, skin.DailyCrossCell, CommonMusic),
            GameMode.Logic => new("GameUI.prefab", GameScene.Logic, null, CommonMusic),
            GameMode.Trivia => new("TriviaNightGame.prefab", GameScene.GameTrivia_Pve, null, QuizMusic),
            GameMode.CardTrivia => new("CardTriviaGame.prefab", GameScene.Trivia, null, QuizMusic),
            _ => null,
        };
    }
}
