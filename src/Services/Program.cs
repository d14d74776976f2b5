using Services;

return await ServiceProgram.Run(args);
