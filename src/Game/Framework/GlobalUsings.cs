global using Scripts.Utility;
global using VideZozadazor;
global using VideZozadazor.Prefs;
global using VideZozadazor.Variable;
