/*
 * Installs the systems by type in a fixed order, then whatever Kinds finds for ISystem.
 * LoadingDataState calls it once it has set the hooks of PlayerLoginSystem, and calls
 * AppEngine.Init afterwards, so the whole list is in place before the engine starts. Moving a line
 * therefore changes when that system starts and hears of events in relation to the others.
 */
using Scripts_Game.Managers;

namespace Tovel.Game;

/// <summary>The game's systems, in the order in which they start and hear of everything. Those without a line here come last, by name.</summary>
public static class GameSystems
{
    public static void Install(SystemManager systems)
    {
        systems.InstallSystem<ShopSystem>();
        systems.InstallSystem<PlayerInfoSystem>();
        systems.InstallSystem<UiLayerSystem>();
        systems.InstallSystem<EmailSystem>();
        systems.InstallSystem<TestABSystem>();
        systems.InstallSystem<TestABWordLibSystem>();
        // Stands before PlayerLoginSystem, whose FillNewRecord hook takes a new player's coins and
        // hints from this system's _propertyConfig. While that is null the hook gives no items and
        // reports no error, yet still sets level 1, so a later call gives nothing either.
        systems.InstallSystem<RewardABSystem>();
        systems.InstallSystem<PlayerLoginSystem>();
        systems.InstallSystem<ClassicUpgradeLevelSystem>();
        systems.InstallSystem<ClassicCrossLevelSystem>();
        systems.InstallSystem<ClassicGameSystem>();
        systems.InstallSystem<ProbabilitySystem>();
        systems.InstallSystem<WordCategorySystem>();
        systems.InstallSystem<DailySystem>();
        systems.InstallSystem<WorLibrarySystem>();
        systems.InstallSystem<GuideSystem>();
        systems.InstallSystem<PlayerSignSystem>();
        systems.InstallSystem<DailyOneWordSystem>();
        systems.InstallSystem<CupSystem>();
        systems.InstallSystem<FastRacePlaySystem>();
        systems.InstallSystem<BusinessSystem>();
        systems.InstallSystem<DownLoadResSystem>();
        systems.InstallSystem<EliteSystem>();
        systems.InstallSystem<TurntableSystem>();
        systems.InstallSystem<RedDotSystem>();
        systems.InstallSystem<CupLifePlaySystem>();
        systems.InstallSystem<CupWeeklyPlaySystem>();
        systems.InstallSystem<HintDiscountSystem>();
        systems.InstallSystem<NotificationSystem>();
        systems.InstallSystem<Scripts_Game.Managers.TriviaSystem>();
        // The global:: is needed: inside Tovel.Game the plain name Game means Tovel.Game, not the
        // outermost namespace Game.
        systems.InstallSystem<global::Game.PiggyBankSystem>();
        systems.InstallSystem<AttSystem>();
        systems.InstallSystem<ChainGiftSystem>();
        systems.InstallSystem<SkinShopSystem>();
        systems.InstallSystem<BattlePassSystem>();
        systems.InstallSystem<NewDailySystem>();
        systems.InstallSystem<GameSkinSystem>();
        systems.InstallSystem<HeadSystem>();
        systems.InstallSystem<DecorationSystem>();
        systems.InstallSystem<PassLevelActivitySystem>();
        systems.InstallSystem<global::Game.Activity.SpringActivityManager>();
        systems.InstallSystem<ChristmasSystem>();
        systems.InstallSystem<Zumbrile.LogicSystem>();
        systems.InstallSystem<global::Game.EcpmIncentiveSystem>();
        foreach (var further in Kinds.Of<ISystem>())
            systems.InstallSystem(further);
    }
}
